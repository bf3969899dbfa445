using Quarrowfall.Match3.Effects.Blasts;
using Point = Quarrowfall.Match3.Demonstration.GameField.Point;

namespace Quarrowfall.Match3.Demonstration;

/// <summary>What all demonstrations do with the board: waves push its views, blasts strike them, and whatever was used is put in order again.</summary>
public sealed class DemoBoard(GameField cells, EffectsManager effects, RecycleController onTheWay)
{
    private const float Pause = 0.5f;

    private BaseEffect? shown;
    private Point[] used = [];

    public GameField Field => cells;
    public EffectsManager Effects => effects;

    /// <summary>Remembers an effect and the cells that it leaves empty: whatever is shown next, it begins on a whole board.</summary>
    public void Begin(BaseEffect effect, params Point[] leftEmpty) => (shown, used) = (effect, leftEmpty);

    /// <summary>Stops an effect and fills its cells. False when it isn't the one that is shown any more.</summary>
    public bool End(BaseEffect effect)
    {
        if (shown != effect)
            return false;
        shown = null;
        effect.Stop(EStopMode.ForceStart);
        cells.FillObjects(used);
        return true;
    }

    /// <summary>Strikes whatever a wave reaches away from a cell.</summary>
    public WaveCallback PushAwayFrom(Point center) => (x, y, power, _) => Push(cells.Item(new(x, y)), cells.GetWorldPosition(center), power);

    public MoveLocalEffect? Push(Node view, Vector3 center, float power)
    {
        if (view == null)
            return null;
        MoveLocalEffect push = effects.GetEffect<MoveLocalEffect>("MoveLocalEffect-WaveDeform").Configuration(center, power, [view]);
        push.Play();
        return push;
    }

    /// <summary>Lets an explosion destroy the cells that it reaches, and fills them again.</summary>
    public void Explode(ExplosionEffect effect, Point center)
    {
        // Explosions count rows first.
        Point[] reached = [.. effect.m_destroyWaveSettings.Ring().Where(static cell => cell.IsDestroyed)
            .Select(cell => new Point(center.X + cell.Y, center.Y + cell.X)).Where(cells.IsValidPos)];
        Begin(effect, reached);
        effect.CellsToTheEdge = (up, right) => Enumerable.Range(1, cells.m_Width + cells.m_Height).TakeWhile(step => cells.IsValidPos(new(center.X + right * step, center.Y + up * step))).Count();
        effect.Configuration(cells.Item(center), center.Y, center.X, (row, column, _, _) =>
        {
            Node view = cells.Item(new(column, row));
            if (view != null)
                effects.GetEffect<DestroyObjectEffect>("DestroyObjectEffect-Wave").Configure([view]).Play();
        }, [.. reached.Select(cells.PlaceOf)]).Play(() => effects.Delay(Pause, () => End(effect)));
    }

    /// <summary>Remembers a view that belongs to no cell, so that it doesn't stay when something else is shown meanwhile.</summary>
    public void Send(Node view, Point cell) => onTheWay.AddView(cell.Y, cell.X, view);

    /// <summary>The view has come to its cell.</summary>
    public void Arrive(Node view, Point cell)
    {
        onTheWay.TryRemoveView(cell.Y, cell.X);
        Node before = cells.Item(cell);
        if (before != null && before != view)
            before.Object.Destroy();
        cells.SetSingleObject(view, cell);
    }

    /// <summary>Ends all that still runs, removes what is on its way, and fills the board: each cell shows what it did, however far that has been moved or has faded.</summary>
    public void PutInOrder()
    {
        if (shown != null)
            End(shown);
        GameControllerBase.TaskManager.ForceClean();
        effects.StopAll();
        foreach (Node view in onTheWay.GetAllViews())
            view.Object.Destroy();
        onTheWay.ClearController();
        foreach (Point at in cells.Cells)
        {
            int? picture = cells.Item(at) == null ? null : Look(at).Type;
            cells.FillObject(at);
            if (picture is { } known)
                Look(at).SetType(known);
        }
        effects.m_effectsMoveRoot.DestroyChildren();
    }

    public IEnumerable<Point> FindAll(params int[] pictures) =>
        cells.Cells.Where(at => cells.Item(at) != null && pictures.Contains(Look(at).Type));

    public SpriteRndSelector Look(Point at) => cells.Item(at).Object.Get<SpriteRndSelector>()!;
}
