using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>Shows the days of the daily bonus, and pays today's.</summary>
public sealed class DailyBonusWindow : Component
{
    public const string WindowName = "DailyBonusWindow";

    private const float PunchTime = 1.5f;

    private static readonly Vector3 Swelling = new(0.1f, 0.1f, 0);

    [Setting] private Node _days = null!;
    [Setting] private DayParam dayTemplate = null!;
    [Setting] private SceneObject _takeButton = null!;

    /// <summary>Doubles the bonus for a film; this edition doesn't offer it.</summary>
    [Setting] private LumoUISimpleButton m_adsRewardButton = null!;

    /// <summary>Shown when there is nothing to take.</summary>
    [Setting] private SceneObject comeBack = null!;

    private Tween? attention;

    /// <summary>The day whose bonus comes next, and whether it waits.</summary>
    private (int Day, bool IsDue) shown;

    private static DailyController Daily => new(State.Player);

    private static (int Day, bool IsDue) Present => (Daily.CurrentDay, Daily.IsDue);

    public void Take() => Take(times: 1);

    private void Take(int times)
    {
        if (!Daily.IsDue)
            return;
        int day = Daily.CurrentDay;
        Daily.TakeReward(times);
        shown = Present;
        DailyBonusConfig.Instance.Days[day].FlyFrom(_days.Child(day).Object.Get<DayParam>()!.Cards);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    private async void TakeDouble()
    {
        if (!await AdsHelper.ShowAndroidRewardAd(AdsHelper.DailyBonus, () => Take(times: 2)))
            GameScreen.Current.Say("film_failed");
    }

    protected override void OnCreated()
    {
        m_adsRewardButton.NotFsmAction = TakeDouble;
        Object.GetInParents<WindowAnimationController>()!.OnEndShowWindow = DrawAttentionToToday;
    }

    private void DrawAttentionToToday()
    {
        if (Daily.IsDue)
            attention = Tween.PunchScale(_days.Child(Daily.CurrentDay), Swelling, PunchTime).Start();
    }

    /// <summary>It may stay open over midnight, or while the machine sleeps for days.</summary>
    protected override void OnUpdate()
    {
        if (shown != Present)
            OnEnabled();
    }

    protected override void OnEnabled()
    {
        (int today, bool isDue) = shown = Present;
        IReadOnlyList<Reward[]> days = DailyBonusConfig.Instance.Days;
        for (int day = 0; day < days.Count; day++)
        {
            DayParam card = day < _days.ChildCount ? _days.Child(day).Object.Get<DayParam>()! : dayTemplate.Object.Clone(_days).Get<DayParam>()!;
            card.Open(day, days[day], isTaken: day < today, isToday: day == today && isDue);
        }
        _takeButton.SetActive(isDue);
        comeBack.SetActive(!isDue);
        m_adsRewardButton.Object.SetActive(isDue && AdsHelper.IsOffered(AdsHelper.DailyBonus));
    }
    protected override void OnDisabled() => attention?.Stop();
}
