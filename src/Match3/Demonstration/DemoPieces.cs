/*
 * Shows effects and board tasks that DemoRoot offers as buttons; it finds the marked methods by
 * reflection and calls them through delegates. Effects are played through the EffectsManager,
 * while board tasks are queued in the TaskManager and started by ProcessTask, whose callback puts
 * the cells right or goes on to the next step. DemoRoot has the board put in order before each
 * show, so a method here can begin with whole cells.
 */
using Point = Quarrowfall.Match3.Demonstration.GameField.Point;

namespace Quarrowfall.Match3.Demonstration;

/// <summary>Demonstrates what can be built into effects and levels, but isn't used by the board as it is.</summary>
public sealed class DemoPieces : Component
{
    private const float GemPause = 0.35f, FieldTime = 3, GhostTime = 1.2f;

    /// <summary>
    /// Column first, then row, so Beside is the cell to the right of Middle.
    /// </summary>
    private static readonly Point Middle = new(3, 4), Beside = new(4, 4);

    /// <summary>Where things fly.</summary>
    [Setting] private Node target = null!;

    /// <summary>
    /// Set by DemoRoot when it starts; Field and Effects can't be used before that.
    /// </summary>
    public DemoBoard Board { get; set; } = null!;

    private GameField Field => Board.Field;
    private EffectsManager Effects => Board.Effects;

    /// <summary>Gems are pushed away from another one.</summary>
    [ConsoleButton("Wave deform", false)]
    public void WaveDeform()
    {
        // The curve peaks at 0.3 of the duration, after 0.15 s, swings a quarter as far the other
        // way at 0.7 and ends at 0, so the gems finish where they began.
        CurveMoveLocalEffectActionSettings push = new() { m_Duration = 0.5f, m_moveFunction = Curve.Parse("0 0, 0.3 1 easeOutQuad, 0.7 -0.25 easeInOutQuad, 1 0 easeInOutQuad"), m_movePower = 24 };
        // The neighbours of (3, 4), with x from 2 to 4 and y from 3 to 5, but without the middle
        // itself, from which the push comes.
        Node[] around = Field.Items(Field.Cells.Where(static at => at != Middle && Math.Abs(at.X - Middle.X) <= 1 && Math.Abs(at.Y - Middle.Y) <= 1));
        Effects.Play(new CurveWaveDeformEffectAction(push, around, Field.Item(Middle)));
    }

    /// <summary>A field drives particles that are born as turned as what they hang on.</summary>
    [ConsoleButton("Particle field", false)]
    public void ParticleField() => Effects.ShowFor(FieldTime, Resources.Load<SceneObject>("demo/whirl")!, Field.GetWorldPosition(Middle), Effects.m_effectsTopRoot);

    /// <summary>Sprites fade along with the picture on which they are.</summary>
    [ConsoleButton("Alpha children", false)]
    public void AlphaChildren()
    {
        Node ghost = Effects.ShowFor(GhostTime, Resources.Load<SceneObject>("demo/ghost")!, Field.GetWorldPosition(Middle), Effects.m_effectsTopRoot).Node;
        Effects.GetEffect<FlyEffect>("FlyEffect-Ray").Configuration(null, target.WorldPosition, [ghost]).Play();
    }

    /// <summary>A balloon of the real board waits a moment and fades out.</summary>
    [ConsoleButton("Delayed fade", false)]
    public void DelayedFade()
    {
        GameElementBaseView balloon = Sample(new() { m_type = GameElementBase.ElementType.Balloon }, Field.GetWorldPosition(Middle));
        // The balloon belongs to no cell. The gem in its place makes room for it, and the callback
        // fills the cell again.
        Field.Item(Middle).Object.Destroy();
        GameControllerBase.TaskManager.AddTask(new KillObjectTask(balloon, 0.3f));
        GameControllerBase.TaskManager.ProcessTask(() => Field.FillObject(Middle));
    }

    /// <summary>Two gems change places without an effect.</summary>
    [ConsoleButton("Move object", false)]
    public void MoveObject()
    {
        Node first = Field.Item(Middle), second = Field.Item(Beside);
        GameControllerBase.TaskManager.AddTask(new MoveObjectTask(first.Object, Field.PlaceOf(Beside)));
        GameControllerBase.TaskManager.AddTask(new MoveObjectTask(second.Object, Field.PlaceOf(Middle)));
        // The tasks move only the objects. The field learns of the exchange here, when each gem is
        // entered at the other's cell.
        GameControllerBase.TaskManager.ProcessTask(() =>
        {
            Field.SetSingleObject(first, Beside);
            Field.SetSingleObject(second, Middle);
        });
    }

    /// <summary>The gems of a gift go out one after the other, and it explodes.</summary>
    [ConsoleButton("Upgrade gift", false)]
    public void UpgradeGift()
    {
        GiftCellDescription place = new() { Row = -1, Column = -1 };
        // The gift is placed by world position alone: halfway between (3, 4) and (4, 5) is the
        // middle of a block of two by two cells.
        GameElementGiftView gift = (GameElementGiftView)Sample(new()
        {
            m_type = GameElementBase.ElementType.Gift,
            m_giftDescription = new()
            {
                TopLeftCell = place,
                BottomRightCell = place,
                Colors = [GameElementColor.Color.Red, GameElementColor.Color.Blue, GameElementColor.Color.Green, GameElementColor.Color.Yellow, GameElementColor.Color.White],
            },
        }, (Field.GetWorldPosition(Middle) + Field.GetWorldPosition(new(4, 5))) / 2);
        // Entered as on its way, so that PutInOrder destroys it if something else is shown before
        // its gems are out.
        Board.Send(gift.Node, Middle);
        PutOutNext(gift);
    }

    /// <summary>
    /// Calls itself again GemPause after each gem, and counts on OffGiftItem to take the colour
    /// from the list. Five colours make five rounds; the sixth call finds none left and explodes
    /// the gift.
    /// </summary>
    private void PutOutNext(GameElementGiftView gift)
    {
        // Ends the chain when the gift has gone during the pause.
        if (gift == null)
            return;
        if (gift.GiftModel.Gift.Colors.Count == 0)
        {
            GameControllerBase.EffectController.Show("gift_explosion", gift.Node.WorldPosition);
            gift.Object.Destroy();
            return;
        }
        GameControllerBase.TaskManager.AddTask(new UpgradeGiftTask { OnTaskCompleted = () => gift.OffGiftItem(gift.GiftModel.Gift.Colors[0]) });
        GameControllerBase.TaskManager.ProcessTask(() => Effects.Delay(GemPause, () => PutOutNext(gift)));
    }

    /// <summary>
    /// Hangs the sample under m_effectsMoveRoot, whose children PutInOrder destroys, so leftovers
    /// don't reach the next show.
    /// </summary>
    private GameElementBaseView Sample(ElementDescription element, Vector3 place)
    {
        GameElementBaseView sample = GameControllerBase.GameObjectsFactory.CreateSample(element, Effects.m_effectsMoveRoot);
        sample.Node.WorldPosition = place;
        return sample;
    }
}
