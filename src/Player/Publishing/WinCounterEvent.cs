namespace Quarrowfall.Player.Publishing;

/// <summary>Some days on which every won level counts, and the 2nd, the 10th and the 20th pay. The server's calendar tells the days; without one the game has its own.</summary>
public sealed record WinCounterEvent(DateTime Open, DateTime Close)
{
    public const int LastWin = 20;

    private const string Activity = "magictree";

    /// <summary>The one that is on now; null when there is none, or when the player has had everything.</summary>
    public static WinCounterEvent? Current
    {
        get
        {
            DateTime now = GameClock.Current.Now;
            return GameClock.Current.IsServerTime && Find(now) is { } found && found.Open < now && now < found.Close && found.Wins < LastWin ? found : null;
        }
    }

    /// <summary>Levels won during it.</summary>
    public int Wins => new UserBehavior(State.Player).Info is var info && info.WinCounterEventOpen == Open && info.WinCounterEventClose == Close ? info.WinCounter : 0;

    public TimeSpan TimeLeft => Close - GameClock.Current.Now;

    /// <summary>A level that has counted: its number among them, and what it has brought.</summary>
    public sealed record Win(WinCounterEvent Event, int Number, IReadOnlyList<Reward> Rewards);

    /// <summary>Counts a won level. What it brings is the player's at once, saved together with the count.</summary>
    public Win WinCounterSuccess()
    {
        int wins = Wins + 1;
        IReadOnlyList<Reward> rewards = CfgWinCounterEvent.Instance.Rewards.GetValueOrDefault(wins, []);
        rewards.Give(() => new UserBehavior(State.Player).Change(info => info with { WinCounterEventOpen = Open, WinCounterEventClose = Close, WinCounter = wins }));
        return new(this, wins, rewards);
    }

    /// <summary>Where a server is set, it alone knows; without its answer nothing is counted in this run.</summary>
    private static WinCounterEvent? Find(DateTime now) => !Services.Server.IsThere ? CfgWinCounterEvent.Instance.At(now)
        : ResourceLoadHelper.Instance.GetSarvikGameEventConfig(Activity) is { } activity ? new(RegionalTime.Read(activity.StartTime), RegionalTime.Read(activity.EndTime)) : null;
}
