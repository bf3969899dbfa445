using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.LiveOps.NewYear;

/// <summary>The feast of the New Year: what can be won for the town, the other prizes that circle round it, and a row of snowmen to be made friends with.</summary>
public sealed class NewYearEventWindow : Component
{
    public const string WindowName = "NewYearEventWindow", RewardWindowName = "NewYearEventsRewardWindow";

    /// <summary>The width for all snowmen, and the size of one in a row of three, five and seven.</summary>
    private const float RowWidth = 1000;
    private static readonly Dictionary<int, float> Sizes = new() { [3] = 0.92f, [5] = 0.84f, [7] = 0.7f };

    [Setting] private Label title = null!;
    [Setting] private EventCounter counter = null!;
    [Setting] private Image decoration = null!;
    [Setting] private MoveByEllipse prizes = null!;
    [Setting] private RewardParams prizeTemplate = null!;
    [Setting] private Node snowMen = null!;
    [Setting] private NewYearEventWindowSnowMan snowManTemplate = null!;

    /// <summary>When all are friends: their thanks, and the way to the chest.</summary>
    [Setting] private SceneObject thanks = null!;
    [Setting] private Label thanksText = null!;
    [Setting] private SceneObject takeButton = null!;
    [Setting] private SceneObject close = null!;

    private GameEventModel feast = null!;

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;
    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    public static void Show(GameEventModel model)
    {
        DialogsManager.GetWindowReference<NewYearEventWindow>(WindowName)!.feast = model;
        Window.Show();
    }

    public void OnTakeClick()
    {
        Window.Hide();
        Events.FinishEvent(feast);
    }

    protected override void OnEnabled()
    {
        title.Term = feast.Texts.Title;
        counter.SetEvent(feast, static () => Window.Hide());
        decoration.Sprite = Resources.Load<Sprite>(feast.Reward.Decoration!.Value.Picture);
        foreach (Reward prize in feast.Reward.Rewards.Where(static prize => prize is { Quantity: > 0, Name: not RewardName.decoration }))
            prizeTemplate.Add(prizes.Node, prize);
        GameEventsState progress = new(State.Player);
        ShowSnowMen([.. feast.Levels.Select(level => progress.IsCompleteLevel(feast.EventId, level))]);
        bool isWon = progress.IsEventCompleteAllLevel(feast);
        takeButton.SetActive(isWon);

        // Nobody should leave his prize behind.
        close.SetActive(!isWon);
        thanks.SetActive(isWon && feast.FinishDialog.Dialog.Count > 0);
        if (thanks.IsActive)
            thanksText.Term = feast.FinishDialog.Dialog[0].Message;
    }

    protected override void OnDisabled() => prizes.Clear();

    private void ShowSnowMen(bool[] won)
    {
        snowMen.DestroyChildren();
        int next = Array.IndexOf(won, false);
        for (int i = 0; i < won.Length; i++)
        {
            string level = feast.Levels[i];
            NewYearEventWindowSnowMan snowMan = snowManTemplate.Object.Clone(snowMen).Get<NewYearEventWindowSnowMan>()!;
            snowMan.Node.LocalPosition = new((i - (won.Length - 1) / 2f) * RowWidth / won.Length, 0, 0);
            snowMan.Node.LocalScale = new(Sizes[won.Length], Sizes[won.Length], 1);
            snowMan.Init(i + 1, won[i] ? ShowManType.Complete : i == next ? ShowManType.Open : ShowManType.Close, () =>
            {
                Window.Hide();
                Events.StartLevel(feast, level);
            });
        }
    }
}
