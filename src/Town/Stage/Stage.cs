using Quarrowfall.Town.Ui.Dialogues;

namespace Quarrowfall.Town.Stages;

/// <summary>
/// Who has the player's attention in the town. Whoever needs it asks for a turn and goes on when it is his; one comes after the other, and the
/// town's screen is away for as long as one of them wants it. What the player does himself, in a window or with something in his hand, comes first. What he
/// has only selected is let go for whoever comes.
/// </summary>
public sealed class Stage
{
    /// <summary>Frames after everything is over: whoever comes next can ask meanwhile, before the screen comes back.</summary>
    private const int Gathering = 4;

    private readonly List<Turn> asking = [];
    private readonly HashSet<Act> had = [];

    /// <summary>Parts of the screen to which something flies, and until when the player looks at it there; in real time.</summary>
    private readonly Dictionary<string, float> arrivals = [];
    private int still;

    public static Stage Current => World.Current.Part<Stage>();

    /// <summary>The town is there, and nothing covers it.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whose turn it is.</summary>
    public Turn? Present { get; private set; }

    public bool IsTaken => Present is not null;

    /// <summary>The player sees the town and can do in it what he likes.</summary>
    public bool IsFree => IsOpen && still >= Gathering && !IsPlacing;

    /// <summary>The player looks at a window.</summary>
    public bool IsWindowOpen => DialogsManager.IsAnyWindowActive();

    /// <summary>People speak over the town.</summary>
    public bool IsSpeaking => CutSceneManager.Instance.IsDialogPlaying;

    /// <summary>The player's fingers don't reach the town.</summary>
    public bool AreTouchesHeld => TouchLocker.Locked || IsWindowOpen;

    /// <summary>Something flies to the player, or has just reached its place on the screen.</summary>
    public bool IsSomethingArriving => arrivals.Values.Any(static end => Time.RealNow < end);

    /// <summary>What of the screen is there while the rest is away.</summary>
    internal IEnumerable<string> Parts => arrivals.Where(static arrival => Time.RealNow < arrival.Value).Select(static arrival => arrival.Key).Concat(Present?.Parts ?? []);

    /// <summary>Null while it stays as it is, because somebody may come next who wants it away.</summary>
    internal bool? IsScreenWanted => !IsOpen || IsWindowOpen || IsSpeaking || Present is { ClearsScreen: true } ? false
        : Present is not null || still >= Gathering ? true : null;

    /// <summary>Whoever comes next may want what came alone for the last one.</summary>
    internal bool IsGathering => Present is null && still < Gathering && !IsWindowOpen && !IsSpeaking;

    private Turn? Next => asking.Where(MayCome).MinBy(static turn => turn.Act);

    /// <summary>What comes by itself doesn't cover what the player has just got.</summary>
    private bool IsNextPatient => IsSomethingArriving && Next is { Act: not Act.Wanted };

    private static bool IsPlacing => Map.Instance != null && Map.Instance.IsPlacing;

    private static bool IsHandEmpty => Map.Instance == null || Map.Instance.MapObjectsController.MovingObject == null;

    /// <summary>What the player has asked for himself may take from his hand what can go back to its place; all others wait until he has put it down.</summary>
    private static bool MayCome(Turn turn) => (IsHandEmpty || turn.Act == Act.Wanted && !IsPlacing) && turn.IsTime();

    /// <summary>Whether somebody had a turn for it in this stay in the town.</summary>
    public bool HasHad(Act act) => had.Contains(act);

    /// <summary>Asks for the player's attention: using Turn turn = ..., and then yield <see cref="Turn.Begin"/>.</summary>
    /// <param name="isTime">As long as it answers no, others go first.</param>
    public Turn Ask(Act act, Func<bool>? isTime = null)
    {
        Turn turn = new(this, act, isTime);
        asking.Add(turn);
        return turn;
    }

    /// <summary>For what can be asked for again while it waits or is on: then the answer is null, and the more urgent wish holds.</summary>
    /// <param name="matter">What it is about, like an event or a list.</param>
    public Turn? AskOnce(string matter, Act act = Act.Wanted, Func<bool>? isTime = null)
    {
        if (asking.Append(Present).FirstOrDefault(turn => turn?.Matter == matter) is { } same)
        {
            same.Hurry(act, isTime);
            return null;
        }
        Turn turn = Ask(act, isTime);
        turn.Matter = matter;
        return turn;
    }

    /// <summary>Shows a window when it is its turn, and ends when the player is done with it and all that it led to.</summary>
    /// <param name="pause">Seconds before it covers the town.</param>
    public IEnumerator<Wait> Show(Act act, Action open, Func<bool>? isTime = null, float pause = 0)
    {
        using Turn turn = Ask(act, isTime);
        yield return turn.Begin;
        yield return Wait.Seconds(pause);
        yield return Wait.For(Show(turn, open));
    }

    /// <summary>Shows a window for whoever has the stage, and ends when the player is done with it and all that it led to.</summary>
    public IEnumerator<Wait> Show(Turn turn, Action open)
    {
        turn.CatchesTouches = false;
        open();
        yield return Wait.Frame;
        yield return Wait.Until(() => !AreTouchesHeld && !IsPlacing);
        turn.CatchesTouches = true;
    }

    /// <summary>The player is about to see something at a part of the screen: it comes for so many seconds, wherever the rest is, and nobody new covers it.</summary>
    public void Expect(string part, float seconds) => arrivals[part] = Math.Max(arrivals.GetValueOrDefault(part), Time.RealNow + seconds);

    /// <summary>The Escape key puts down what the player has in the hand or selected. Who has the stage, or is about to come, isn't disturbed by it.</summary>
    internal bool TakeEscape() => Map.Instance != null && Map.Instance.LetGo() || IsTaken || IsNextPatient;

    /// <summary>Once a frame, while the town is switched on.</summary>
    /// <param name="isTownOpen">Nothing covers it.</param>
    internal void Update(bool isTownOpen)
    {
        IsOpen = isTownOpen;
        still = IsOpen && Present is null && !IsWindowOpen && !IsSpeaking && !TouchLocker.Locked && !IsNextPatient ? still + 1 : 0;
        if (still >= Gathering && Next is { } next)
        {
            if (Map.Instance != null)
                Map.Instance.LetGo();
            asking.Remove(next);
            Present = next;
            had.Add(next.Act);
            still = 0;
            next.Enter();
        }
    }

    /// <summary>The town is switched off. Who still waits comes in the next stay.</summary>
    internal void Close()
    {
        IsOpen = false;
        still = 0;
        had.Clear();
        arrivals.Clear();
        Present?.Dispose();
    }

    internal void End(Turn turn)
    {
        asking.Remove(turn);
        if (Present == turn)
            Present = null;
        turn.Leave();
    }
}
