namespace Quests;

/// <summary>The round that is played after the story: who wishes what, its levels, and what it pays.</summary>
public sealed class FinisherWindowLGUI : LevelChainWindow
{
    public const string WindowName = "FinisherWindow";

    [Setting] private Label _finisherDescription = null!;

    private static GameFinisherController Finisher => GameQuestsSingleton.Instance.QuestsManager.Finisher;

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
    }
}
