namespace Quests;

/// <summary>The round that is played after the story: who wishes what, its levels, and what it pays.</summary>
public sealed class FinisherWindowLGUI : LevelChainWindow
{
    public const string WindowName = "FinisherWindow";

    /// <summary>Seconds for a look at the window before it is covered, and at what was won.</summary>
    private const float PauseBeforeMessage = 0.3f, PauseBeforeReward = 1;

    [Setting] private Label _finisherDescription = null!;
    [Setting] private SceneObject _magicScrollObject = null!;
    [Setting] private SceneObject close = null!;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static GameFinisherController Finisher => Story.Finisher;

    protected override string Window => WindowName;
    protected override ILevelChain Chain => Finisher.Current;
    protected override BuildingDescription? Prize => GameFinisherController.PrizeOf(Finisher.Current);

    protected override string Fields => "wish";

    protected override bool IsWon(string level) => Finisher.IsWon(level);

    protected override void StartLevel(string level) => Finisher.StartLevel(level);

    protected override void TakeReward() => Finisher.TakeReward(_magicScrollObject.Node.WorldPosition);

    protected override void OnEnabled()
    {
        _finisherDescription.OnTranslating = static text => string.Format(Localization.Translate("finisher_rule"), text);
        _finisherDescription.Term = Finisher.Current.InfoId;
        base.OnEnabled();
        bool isWon = Chain.Levels.All(IsWon);
        close.SetActive(!isWon);
        if (isWon)
            Run(ShowCompletedQuestAnimation());
        else if (Story.HasNewPuzzle)
            Run(CheckNewGameLine());
    }

    private IEnumerator<Wait> ShowCompletedQuestAnimation()
    {
        yield return Wait.Seconds(PauseBeforeReward);
        OnTakeClick();
    }

    /// <summary>A new version of the game has more to tell. The player decides when.</summary>
    private static IEnumerator<Wait> CheckNewGameLine()
    {
        using (WindowsLocker.Hold())
            yield return Wait.Seconds(PauseBeforeMessage);
        MessageBox.Show(new("finisher_message_title", "finisher_message_description")
        {
            Answers = [new("finisher_message_button", static () =>
            {
                DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
                Story.StopFinisherAndStartNewPuzzle();
            })],
            HasCross = true,
        });
    }
}
