using Quarrowfall.Player.Store;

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

    /// <summary>Counts a won level, and answers what it has brought: the player has it already, saved together with the count.</summary>
    public Coins.Item.Reward? WinCounterSuccess()
    {
        int wins = Wins + 1;
        Coins.Item.Reward? reward = CfgWinCounterEvent.Instance.Rewards.GetValueOrDefault(wins);
        State.Player.SaveTogether(() =>
        {
            new UserBehavior(State.Player).Change(info => info with { WinCounterEventOpen = Open, WinCounterEventClose = Close, WinCounter = wins });
            reward?.Give();
        });
        return reward;
    }

    private static WinCounterEvent? Find(DateTime now) => ResourceLoadHelper.Instance.GameEventConfigs.Count > 0
        ? ResourceLoadHelper.Instance.GetSarvikGameEventConfig(Activity) is { } activity ? new(RegionalTime.Read(activity.StartTime), RegionalTime.Read(activity.EndTime)) : null
        : CfgWinCounterEvent.Instance.At(now);
}
