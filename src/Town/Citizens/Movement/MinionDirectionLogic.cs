namespace Citizens;

/// <summary>
/// Shows a walker's pictures: "people/NAME_walk_front_0" and on, and the same for "work", seen from the front or the back;
/// the mirror picture serves the other two directions.
/// </summary>
public sealed class MinionDirectionLogic : Component
{
    private const string Folder = "people/";
    private const int FramesOfShortWork = 5;

    /// <summary>Whoever has only one picture sways as he walks: so many degrees, once in so many frames.</summary>
    private const float Sway = 7, SwayFrames = 7;

    [Setting] private MinionMoveModel model = null!;
    [Setting] private SpriteRenderer picture = null!;
    [Setting] private int walkFramesCount;
    [Setting] private int talkFramesCount;
    [Setting] private int workFramesCount;

    /// <summary>Frames a second.</summary>
    [Setting] private float frameSpeed;

    private Sprite[] front = [], back = [], talk = [], workFront = [], workBack = [];
    private Sprite idle = null!;
    private float frame;
    private MinionMoveModel.MoveState previousState;

    /// <summary>What is seen instead of him.</summary>
    public Sprite? Disguise { get; set; }

    /// <summary>Whether somebody has pictures to walk through the town.</summary>
    public static bool HasPictures(string prefix) => Resources.Has<Sprite>($"{Folder}{prefix}_idle_0");

    public void Init(string prefix)
    {
        front = Load($"{prefix}_walk_front_", walkFramesCount);
        back = Load($"{prefix}_walk_back_", walkFramesCount);
        talk = Load($"{prefix}_tap_", talkFramesCount);
        idle = Load($"{prefix}_idle_", 1)[0];
        model.BlockWork |= !Resources.Has<Sprite>($"{Folder}{prefix}_work_front_0");
        if (!model.BlockWork)
            (workFront, workBack) = (Load($"{prefix}_work_front_", workFramesCount), Load($"{prefix}_work_back_", workFramesCount));
        Show();
    }

    /// <summary>After everybody has moved.</summary>
    protected override void OnLateUpdate()
    {
        if (model.State != previousState)
            (previousState, frame) = (model.State, 0);
        frame += frameSpeed * Time.Delta;
        Show();
    }

    private void Show()
    {
        picture.Node.LocalRotation = new(0, 0, Disguise is not null && model.State == MinionMoveModel.MoveState.Meeting ? Sway * MathF.Sin(frame / SwayFrames * MathF.Tau) : 0);
        if (Disguise is { } disguise)
        {
            picture.Sprite = disguise;
            return;
        }
        bool isSeenFromBack = model.Direction is MinionDirection.North or MinionDirection.NorthEast or MinionDirection.East or MinionDirection.NorthWest;
        Sprite[] walk = isSeenFromBack ? back : front;
        picture.Sprite = model.State switch
        {
            MinionMoveModel.MoveState.Talk => talk[(int)frame % talk.Length],
            MinionMoveModel.MoveState.Work when !model.BlockWork => (isSeenFromBack ? workBack : workFront)[WorkFrame((int)frame)],
            MinionMoveModel.MoveState.Travel or MinionMoveModel.MoveState.Meeting => walk[(int)frame % walk.Length],
            _ => model.Direction == MinionDirection.South ? idle : walk[0],
        };
        picture.FlipX = model.Direction is MinionDirection.SouthEast or MinionDirection.NorthWest;
    }

    /// <summary>At the beginning he gets his tools ready; that isn't repeated.</summary>
    private int WorkFrame(int frame)
    {
        int preparation = workFramesCount == FramesOfShortWork ? 1 : 2;
        return frame < workFramesCount ? frame : preparation + (frame - workFramesCount) % (workFramesCount - preparation);
    }

    private static Sprite[] Load(string name, int count) => [.. Enumerable.Range(0, count).Select(i => Resources.Load<Sprite>($"{Folder}{name}{i}")!)];
}
