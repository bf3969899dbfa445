namespace Citizens;

/// <summary>One of the town's people as a walker: how he moves in general, and what he does at the moment.</summary>
public sealed class MinionMoveModel : Component
{
    public enum MoveState
    {
        InHouse,
        Travel,
        Work,
        Sleep,
        Talk,
        Meeting,
        Stand,
    }

    /// <summary>Seconds of a rest, and of a stay at a place.</summary>
    [Setting] private FloatRange sleepTime;
    [Setting] private FloatRange workTime;

    /// <summary>Seconds for a step from a cell to the next, and for the whole way into the town.</summary>
    [Setting] public float TravelSpeed = 1;
    [Setting] public float EntryToCitySpeed = 1;

    /// <summary>So many places are visited before the next house with a door.</summary>
    [Setting] public int NumberTravelObjects;

    /// <summary>Newcomers come out of their house; the others walk into the town.</summary>
    [Setting] public bool SpawnFromHisHouse;

    /// <summary>He has no trade: where others work he stands.</summary>
    [Setting] public bool BlockWork;

    private float insideSince;

    public float RandomSleep => sleepTime.Pick();
    public float RandomWork => workTime.Pick();

    public MoveState State { get; set; } = MoveState.Sleep;
    public MinionDirection Direction { get; set; }

    /// <summary>The cell on which he stands.</summary>
    public NavCell Cell { get; set; }

    /// <summary>He is in a house, where nobody sees him.</summary>
    public bool IsInside
    {
        get;
        set
        {
            if (value && !field)
                insideSince = Time.Now;
            field = value;
        }
    }

    /// <summary>He has been in a house for longer than anybody rests: he can't come out.</summary>
    public bool IsShutIn => IsInside && Time.Now > insideSince + 2 * sleepTime.Max;

    /// <summary>He is going into a house or coming out of one, and nobody can talk to him.</summary>
    public bool TouchLock { get; set; }

    /// <summary>He has something to tell and stays outside.</summary>
    public bool LockGoHome { get; set; }

    /// <summary>Turns to where a step leads.</summary>
    public void UpdateDirection(int columns, int rows) => Direction = (Math.Sign(columns), Math.Sign(rows)) switch
    {
        (1, 1) => MinionDirection.North,
        (1, 0) => MinionDirection.NorthEast,
        (1, -1) => MinionDirection.East,
        (0, -1) => MinionDirection.SouthEast,
        (-1, -1) => MinionDirection.South,
        (-1, 1) => MinionDirection.West,
        (-1, 0) => MinionDirection.SouthWest,
        (0, 1) => MinionDirection.NorthWest,
        _ => Direction,
    };
}
