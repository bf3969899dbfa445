/*
 * Plays a single effect, chosen by its resource path, on the demonstration board. Play shows
 * particle effects directly at the middle cell; any other effect is registered with the board,
 * given its arguments by Start according to its type, and ended after a fixed time instead of on
 * its own completion. Start hands a CreateSuperChip on to Melt, which chooses its own cells and
 * can also be called directly.
 */
using Quarrowfall.Match3.Effects.Blasts;
using Quarrowfall.Match3.Effects.Stars;
using Point = Quarrowfall.Match3.Demonstration.GameField.Point;

namespace Quarrowfall.Match3.Demonstration;

/// <summary>Shows any effect by its file, on the things that its kind of effect needs; a new file is there by itself.</summary>
/// <param name="target">Where things fly.</param>
public sealed class SingleEffects(DemoBoard board, Node target)
{
    /// <summary>Every effect has ended by then, and those without an end have been seen.</summary>
    private const float Length = 2.5f;

    private static readonly Point Middle = new(3, 4);
    /// <summary>
    /// Three neighbours in one row with Middle in the centre, so with all cells filled row[1] in
    /// Start is the view at Middle.
    /// </summary>
    private static readonly Point[] Row = [new(2, 4), Middle, new(4, 4)];

    /// <summary>
    /// Both are read once, at construction, so the board must already have its field and effects by
    /// then.
    /// </summary>
    private readonly GameField field = board.Field;
    private readonly EffectsManager effects = board.Effects;

    /// <summary>The composite effects, and the board's short ones. Templates without a time of their own are parts of these.</summary>
    public static IEnumerable<string> Paths => Resources.List<BaseEffect>("effects/motions/")
        .Concat(Resources.List<SceneObject>("effects/particles/").Where(static path => Resources.Load<string>(path)!.Contains(nameof(EffectView), StringComparison.Ordinal)));

    public void Play(string path)
    {
        if (path.StartsWith("effects/particles/", StringComparison.Ordinal))
        {
            // Particles take no views from the board, so this way out skips Begin and End.
            GameControllerBase.EffectController.Show(Path.GetFileName(path), field.GetWorldPosition(Middle), GameElementColor.Color.Red);
            return;
        }
        BaseEffect effect = effects.GetEffect(Resources.Load<BaseEffect>(path)!);
        board.Begin(effect, Row);
        Start(effect);
        // The end comes 2.5 seconds after the start, whatever state the effect is in, so an effect
        // that runs endlessly is ended as well.
        effects.Delay(Length, () => board.End(effect));
    }

    /// <summary>Five gems in an L become a charm with power in the place of one of them.</summary>
    public void Melt(CreateSuperChip effect)
    {
        Point[] cells = [new(1, 4), new(2, 4), Middle, new(4, 4), new(3, 3)];
        // Read before the charm is made, because FillSingleObject overwrites the entry of the
        // focus cell without destroying the old view. That chip is then reachable only through
        // this array, and is destroyed with the others at the end.
        Node[] chips = field.Items(cells);
        Point focus = Chance.Pick(cells);
        Node charm = field.FillSingleObject(focus);
        board.Look(focus).SetType(DemoPicture.SuperChip);
        // The charm is in its cell from the start but has no size, so it can't be seen beside the
        // chips until something scales it up.
        charm.LocalScale = Vector3.Zero;
        board.Begin(effect, focus);
        // Items skips empty cells and Zip pairs by position, so each chip meets its own cell only
        // if all five cells are filled.
        foreach ((Node chip, Point cell) in chips.Zip(cells))
            board.Send(chip, cell);
        effect.Configurations(charm, chips).Play(() =>
        {
            foreach (Node chip in chips)
                if (chip != null)
                    chip.Object.Destroy();
            // The focus cell is left out because the charm stands there; the other four get new
            // views.
            field.FillObjects(cells.Where(cell => cell != focus));
        });
    }

    private void Start(BaseEffect effect)
    {
        Node view = field.Item(Middle);
        Node[] row = field.Items(Row);
        // Read before the case is chosen, so every kind of effect needs a view in the middle cell,
        // even one that doesn't use it.
        Vector3 place = view.WorldPosition;
        switch (effect)
        {
            case CreateSuperChip melting:
                Melt(melting);
                break;
            case ExplosionEffect explosion:
                board.Explode(explosion, Middle);
                break;
            case HintEffect hint:
                // One cell to the left, the middle view would stand at (2, 4) between (2, 3) and
                // (2, 5), which makes three in a column.
                hint.Configuration(view, field.GetWorldPosition(Row[0]), field.Items(new(2, 3), new(2, 5))).Play();
                break;
            case ArrowEffect arrows:
                // The arrows stand above the columns and in no cell, so Begin is called again for
                // this effect, now without cells.
                board.Begin(arrows);
                arrows.Configuration(-Vector3.UnitY, field.ArrowObjects).Play();
                break;
            case BonusPanelExplosion burst:
                burst.Configuration(place, row).Play();
                break;
            case DestroyObjectEffect destruction:
                destruction.Configure(row).Play();
                break;
            case DustFlyEffect dust:
                dust.Configuration(null, target.WorldPosition, [.. row.Select(static gem => gem.WorldPosition)]).Play();
                break;
            case FlyEffect flight:
                flight.Configuration(null, target.WorldPosition, row).Play();
                break;
            case FlyBonusEffect star:
                // The goal is given both as a world position and as column and row; the two must
                // name the same cell, here (6, 6).
                star.Configuration(view, field.GetWorldPosition(new(6, 6)), 6, 6, null, board.PushAwayFrom(new(6, 6))).Play();
                break;
            case StarEffect star:
                star.Configuration(view, Middle.X, Middle.Y, null, board.PushAwayFrom(Middle), field.Items(new(0, 1), new(1, 6), new(6, 2), new(7, 6))).Play();
                break;
            case SuperStarEffect stars:
                stars.WaveConfiguration(field.m_Width, field.m_Height)
                    .Configuration(row[1], row[2], Middle.X, Middle.Y, () => Array.ForEach(row[1..], static star => star.Object.Destroy()), board.PushAwayFrom(Middle), static (_, _, _, _) => { }).Play();
                break;
            case HammerEffect hammer:
                hammer.Configuration(view, Middle.X, Middle.Y, board.PushAwayFrom(Middle)).Play();
                break;
            case ImageEffect image:
                image.Configurate(row).Play();
                break;
            case MoveEffect move:
                move.Configuration([view], field.GetWorldPosition(new(6, 4))).Play();
                break;
            case MoveLocalEffect push:
                // The four direct neighbours of the middle cell, left, right, below and above, are
                // pushed from its position with power 1.
                push.Configuration(place, 1, field.Items(Row[0], Row[2], new(3, 3), new(3, 5))).Play();
                break;
            case ReceiveEffect receiving:
                receiving.Configuration(row).Play();
                break;
            case RotateEffect rotation:
                rotation.Configuration(row).Play();
                break;
            case ShowImageEffect picture:
                picture.Configuration(place, effects.m_effectsTopRoot).Play();
                break;
            case SwapEffect swap:
                swap.Configuration(row[0], row[1]).Play();
                break;
            default:
                // A new type of effect needs a case of its own above. Without one nothing is
                // played, but Play still ends the effect on the board later.
                Log.Error($"The effects scene doesn't know how to show a {effect.GetType().Name}");
                break;
        }
    }
}
