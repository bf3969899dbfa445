namespace Quests;

/// <summary>The round that is played after the story: who wishes what, its levels, and what it pays.</summary>
public sealed class FinisherWindowLGUI : LevelChainWindow
{
    public const string WindowName = "FinisherWindow";

    /// <summary>Seconds for a look at the window before it is covered.</summary>
    private const float PauseBeforeMessage = 0.3f;

    [Setting] private Label _finisherDescription = null!;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static GameFinisherController Finisher => Story.Finisher;

    protected override string Window => WindowName;
    protected override ILevelChain Chain => Finisher.Current;
    protected override string Prize => GameFinisherController.PrizeOf(Finisher.Current);

    protected override string Fields => "wish";

    protected override bool IsWon(string level) => Finisher.IsWon(level);

    protected override void StartLevel(string level) => Finisher.StartLevel(level);

    protected override void TakeReward() => Finisher.TakeReward();

    protected override void OnEnabled()
    {
        _finisherDescription.OnTranslating = static text => $"{text} {Localization.Translate("finisher_rule")}";
        _finisherDescription.Term = Finisher.Current.InfoId;
        base.OnEnabled();
        if (Story.HasNewPuzzle && !Chain.Levels.All(IsWon))
            CheckNewGameLine();
    }

    /// <summary>A new version of the game has more to tell. The player decides when.</summary>
    private static void CheckNewGameLine()
    {
        WindowsLocker.Lock();
        Tween.Delay(PauseBeforeMessage, static () =>
        {
            WindowsLocker.Unlock();
            MessageBox.Show("finisher_message_title", "finisher_message_description", "finisher_message_button", static () =>
            {
                DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
                Story.StopFinisherAndStartNewPuzzle();
            }, showExitButton: true, closeCallback: null, showFade: true);
        }).RealTime().Start();
    }
}
