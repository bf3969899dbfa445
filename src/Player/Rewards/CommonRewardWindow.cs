namespace Quarrowfall.Player.Rewards;

/// <summary>The small chest for gifts, purchases and prizes. It only shows them: the player has them already when it opens.</summary>
public sealed class CommonRewardWindow : Component
{
    public const string WindowName = "CommonRewardWindow";

    /// <summary>Seconds until the chest opens, and between two rewards.</summary>
    private const float Pause = 0.5f, RewardGap = 0.2f;

    private sealed record Showing(IReadOnlyList<Reward> Rewards, string Title, Action? Taken);

    [Setting] private Label ChestLabel = null!;
    [Setting] private ChestController _chestController = null!;
    [Setting] private Node rewards = null!;
    [Setting] private RewardParams rewardTemplate = null!;
    [Setting] private LumoUISimpleButton GetRewardButton = null!;

    private readonly Queue<Showing> waiting = new();
    private Showing? shown;
    private bool isTaken;

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <summary>Shows a reward, after those that are shown already.</summary>
    /// <param name="title">A finished text.</param>
    /// <param name="takeReward">Runs when the player has closed the window.</param>
    public static void SetReward(IReadOnlyList<Reward> rewards, string title, Action? takeReward = null)
    {
        CommonRewardWindow window = DialogsManager.GetWindowReference<CommonRewardWindow>(WindowName)!;
        window.waiting.Enqueue(new(rewards, title, takeReward));
        if (window.shown is null)
            window.ShowNext();
    }

    private void StartFly()
    {
        if (shown is null || isTaken)
            return;
        isTaken = true;
        shown.Rewards.FlyFrom(rewards);
        Window.Hide();
    }

    protected override void OnCreated()
    {
        GetRewardButton.NotFsmAction = StartFly;
        Window.OnEndHideWindow += () =>
        {
            Action? taken = shown?.Taken;
            shown = null;

            // When the window has really gone.
            Tween.Delay(0, () =>
            {
                taken?.Invoke();
                if (shown is null && waiting.Count > 0)
                    ShowNext();
            }).Start();
        };
    }

    protected override void OnEnabled()
    {
        isTaken = false;
        GetRewardButton.Object.SetActive(false);
        Run(Present());
    }

    private void ShowNext()
    {
        shown = waiting.Dequeue();
        ChestLabel.Text = shown.Title;
        _chestController.SetColor(ChestColor.Blue);
        Window.Show(0.6f);
    }

    private IEnumerator<Wait> Present()
    {
        RewardParams[] cards = rewardTemplate.Fill(rewards, shown!.Rewards);
        yield return Wait.For(Run(_chestController.Open(Pause)));
        foreach (RewardParams card in cards)
        {
            card.Land();
            yield return Wait.Seconds(RewardGap);
        }
        GetRewardButton.Object.SetActive(true);
    }
}
