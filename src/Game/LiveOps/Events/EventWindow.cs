using Quests;

namespace Quarrowfall.Game.LiveOps.Events;

/// <summary>An event: what it is about, how long it lasts, the winding way through its levels, and what waits at the end.</summary>
public sealed class EventWindow : LevelChainWindow
{
    public const string WindowName = "SarvikEventsWindow";

    [Setting] private Label _titleText = null!;
    [Setting] private Label _headlineText = null!;
    [Setting] private Label _descriptionText = null!;
    [Setting] private EventCounter counter = null!;

    /// <summary>From one level to the next beside it, and below it.</summary>
    [Setting] private Vector2 step = new(196, -152);
    [Setting] private float levelScale = 0.84f;

    private GameEventModel _showEventModel = null!;

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;

    protected override string Window => WindowName;
    protected override ILevelChain Chain => _showEventModel;

    public static void Show(GameEventModel model)
    {
        DialogsManager.GetWindowReference<EventWindow>(WindowName)!._showEventModel = model;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    protected override bool IsWon(string level) => new GameEventsState(State.Player).IsCompleteLevel(_showEventModel.EventId, level);

    protected override void StartLevel(string level) => Events.StartLevel(_showEventModel, level);

    protected override void TakeReward() => Events.FinishEvent(_showEventModel);

    /// <summary>Down, to the right, up, to the right, and down again.</summary>
    protected override void Place(Node level, int index)
    {
        int columns = (_showEventModel.Levels.Count + 1) / 2, column = index / 2;
        bool isBelow = index % 2 == 1 ^ column % 2 == 1;
        level.LocalScale = new(levelScale, levelScale, 1);
        level.LocalPosition = new((column - (columns - 1) / 2f) * step.X, (isBelow ? 0.5f : -0.5f) * step.Y, 0);
    }

    protected override void OnEnabled()
    {
        _titleText.Term = _showEventModel.TitleText;
        _headlineText.Term = _showEventModel.HeadlineText;
        _descriptionText.Term = _showEventModel.DescriptionText;
        counter.SetEventValue(EventClock.SecondsLeft(_showEventModel), static () => DialogsManager.GetWindowFSMLumoUI(WindowName).Hide());
        base.OnEnabled();
    }
}
