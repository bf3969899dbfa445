using System.Globalization;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Reports;

namespace MatchGame;

/// <summary>Stands beside a won level while wins are counted: how many there are, how long they count, and what the 2nd, 10th and 20th bring.</summary>
public sealed class WinCounterEventLumoUI : Component
{
    private const float AppearTime = 1, FillTime = 1.5f;

    private static readonly Vector3 AppearsFrom = new(-545, 400, 0);

    /// <summary>The order in which the bubble shows what is in a gift.</summary>
    private static readonly RewardName[] Kinds =
    [
        RewardName.coin, RewardName.dust, RewardName.Bonus_sladge, RewardName.heart_infinite, RewardName.Bonus_001, RewardName.Bonus_002, RewardName.Bonus_003, RewardName.heart,
    ];

    [Setting] private Label timer = null!;
    [Setting] private Label count = null!;
    [Setting] private Slider slider = null!;
    [Setting] private Node page = null!;

    /// <summary>In the order of their wins; a tap shows what is in them.</summary>
    [Setting] private LumoUISimpleButton[] btnRewards = [];

    /// <summary>The bubble with what is in a gift.</summary>
    [Setting] private Node rewardRoot = null!;
    [Setting] private Node rewardWidgets = null!;
    [Setting] private RewardParams rewardTemplate = null!;

    private WinCounterEvent? running;
    private int shownReward;

    /// <summary>Shows what the level that has just been won has counted for. Whoever waits for it goes on at the end.</summary>
    public IEnumerator<Wait> RefreshPage(WinCounterEvent.Win? win)
    {
        Object.SetActive(win is not null);
        if (win is null)
            yield break;
        running = win.Event;
        Analytics.SendMatch3Analytic(GameController.MatchParams!.LevelPath, new()
        {
            ["WinCounterEvent"] = new Table { ["TimeStamp"] = GameClock.Current.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture), ["WinCounter"] = win.Number },
        });
        Preview(0);
        Show(0);
        Tween.Move(page, AppearTime).From(AppearsFrom).To(Vector3.Zero).Ease(Easing.EaseOutBack).RealTime().Start();
        yield return Wait.Seconds(AppearTime);
        Tween.Value(FillTime).Target(this).RealTime().OnUpdate(progress => Show(win.Number * progress)).Start();
        yield return Wait.Seconds(FillTime);
        Show(win.Number);
        if (win.Rewards.Count == 0)
            yield break;
        bool isTaken = false;
        CommonRewardWindow.SetReward(win.Rewards, Localization.Translate("win_counter_reward"), () => isTaken = true);
        yield return Wait.Until(() => isTaken);
    }

    protected override void OnCreated()
    {
        int[] wins = [.. CfgWinCounterEvent.Instance.Rewards.Keys.Order()];
        for (int i = 0; i < btnRewards.Length; i++)
        {
            int milestone = wins[i];
            btnRewards[i].Object.SetActive(CfgWinCounterEvent.Instance.Rewards[milestone].Count > 0);
            btnRewards[i].NotFsmAction = () => Preview(shownReward == milestone ? 0 : milestone);
            btnRewards[i].Object.GetInChildren<Label>()!.Text = $"{milestone}";
        }
    }

    protected override void OnUpdate()
    {
        if (running is not { TimeLeft: var left })
            return;
        timer.Text = left <= TimeSpan.Zero ? Localization.Translate("win_counter_over") : TimeText.LeftTimeWithHourToString((float)left.TotalSeconds);
    }

    protected override void OnDisabled() => Tween.Stop(this);

    /// <summary>With the fraction of a win that the bar has reached on its way up.</summary>
    private void Show(float wins)
    {
        slider.Value = wins / WinCounterEvent.LastWin;
        count.Text = $"{(int)wins} / {WinCounterEvent.LastWin}";
    }

    /// <summary>Shows what so many wins bring; 0 for nothing.</summary>
    private void Preview(int milestone)
    {
        shownReward = milestone;
        rewardRoot.Object.SetActive(milestone > 0);
        if (milestone == 0)
            return;
        LumoUISimpleButton button = btnRewards[CfgWinCounterEvent.Instance.Rewards.Keys.Order().ToList().IndexOf(milestone)];
        rewardRoot.WorldPosition = button.Node.WorldPosition;
        rewardTemplate.Fill(rewardWidgets, CfgWinCounterEvent.Instance.Rewards[milestone].OrderBy(static reward => Array.IndexOf(Kinds, reward.Name)));
    }
}
