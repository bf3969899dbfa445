namespace Quarrowfall.Town.Ui.Rewards;

/// <summary>A chest opens and shows what it holds. The player takes it, and everything flies to where it is counted.</summary>
public sealed class ChestRewardWindow : Component
{
    public const string WindowName = "ChestReward";

    /// <summary>Seconds until the chest opens, and between two rewards.</summary>
    private const float Pause = 0.7f, RewardGap = 0.3f;

    /// <summary>Of the last reward's picture.</summary>
    private const float LargeScale = 1.3f;

    /// <summary>Seconds until a chest has come out of the ground.</summary>
    private const float DigTime = 1.7f;

    [Setting] private Label ChestLabel = null!;
    [Setting] private ChestController _chestController = null!;
    [Setting] private Node m_rewards = null!;
    [Setting] private RewardParams m_rewardTemplate = null!;
    [Setting] private SceneObject GetRewardButton = null!;

    /// <summary>Where chests are dug up; not in every window.</summary>
    [Setting] private Animator? pit;

    private Reward[] saveRewards = [];
    private bool _findChest, isTaken;

    /// <summary>Shows the chest, and ends when the player has everything that it held.</summary>
    /// <param name="takeReward">Runs when the player gets the rewards, and is saved with them: a chest can neither be lost nor taken twice.</param>
    /// <param name="windowName">Feasts have a window of their own.</param>
    /// <param name="isDig">The player digs the chest up.</param>
    public static IEnumerator<Wait> Open(IRewards source, ChestColor color, Action takeReward, string windowName = WindowName, bool isDig = false)
    {
        ChestRewardWindow window = DialogsManager.GetWindowReference<ChestRewardWindow>(windowName)!;
        window._findChest = isDig;
        window.Init(source, color);
        DialogsManager.GetWindowFSMLumoUI(windowName).Show(0.6f);
        yield return Wait.Until(() => window.isTaken);
        DialogsManager.GetWindowFSMLumoUI(windowName).Hide();

        // The counters are to be seen in full light.
        using IDisposable light = TouchLocker.Hold(0);
        window.saveRewards.Give(takeReward);
        window.saveRewards.FlyFrom(window.m_rewards);
        yield return Wait.Until(static () => !Stage.Current.IsSomethingArriving);
    }

    private void Init(IRewards source, ChestColor color)
    {
        ChestRewardSettings settings = source.GetChestRewards();
        ChestLabel.Term = settings.Title;
        _chestController.SetColor(color);
        saveRewards = [.. settings.Rewards.Where(static reward => reward.Quantity > 0).OrderBy(static reward => reward.OrderPlace)];
        isTaken = false;
    }

    /// <summary>Of the button, which comes when everything is out of the chest.</summary>
    public void StartFly()
    {
        if (GetRewardButton.IsActive)
            isTaken = true;
    }

    protected override void OnEnabled()
    {
        GetRewardButton.SetActive(false);
        Run(Present());
    }

    private IEnumerator<Wait> Present()
    {
        RewardParams[] cards = m_rewardTemplate.Fill(m_rewards, saveRewards);
        if (cards.Length > 1)
            cards[^1].Enlarge(LargeScale);
        if (_findChest && pit != null)
        {
            pit.SetTrigger("findChest");
            yield return Wait.Seconds(DigTime);
        }
        yield return Wait.For(Run(_chestController.Open(Pause)));
        foreach (RewardParams card in cards)
        {
            card.Land();
            yield return Wait.Seconds(RewardGap);
        }
        GetRewardButton.SetActive(true);
    }
}
