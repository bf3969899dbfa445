namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>An event: what it is about, how long it lasts, the winding way through its levels, and what waits at the end.</summary>
public sealed class EventWindow : LevelChainWindow
{
    public const string WindowName = "SarvikEventsWindow";

    [Setting] private Label _titleText = null!;
    [Setting] private Label _headlineText = null!;
    [Setting] private Label _descriptionText = null!;
    [Setting] private EventCounter counter = null!;
    [Setting] private ChestController _chestController = null!;

    /// <summary>From one level to the next beside it, and below it.</summary>
    [Setting] private Vector2 step = new(192, -158);
    [Setting] private float levelScale = 0.77f;

    /// <summary>An arrow to the right.</summary>
    [Setting] private SceneObject wayTemplate = null!;

    private GameEventModel _showEventModel = null!;

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;

    protected override string Window => WindowName;
    protected override ILevelChain Chain => _showEventModel;
    protected override BuildingDescription? Prize => _showEventModel.Reward.Decoration is { } won ? new(won.Decoration) : null;

    protected override string Fields => _showEventModel.ResourceId;

    public static void Show(GameEventModel model)
    {
        DialogsManager.GetWindowReference<EventWindow>(WindowName)!._showEventModel = model;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    protected override bool IsWon(string level) => new GameEventsState(State.Player).IsCompleteLevel(_showEventModel.EventId, level);

    protected override void StartLevel(string level) => Events.StartLevel(_showEventModel, level);

    protected override void TakeReward() => Events.FinishEvent(_showEventModel);

    protected override void Place(Node level, int index)
    {
        level.LocalScale = new(levelScale, levelScale, 1);
        Vector2 place = PlaceOf(index);
        level.LocalPosition = new(place, 0);
        if (index == Chain.Levels.Count - 1)
            level.Object.Get<BaseQuestLevelItem>()!.ShowCup();
        if (index == 0)
            return;
        Vector2 before = PlaceOf(index - 1);
        Node arrow = wayTemplate.Clone(level.Parent!).Node;
        arrow.LocalPosition = new((place + before) / 2, 0);
        arrow.LocalRotation = new(0, 0, MathF.Atan2(place.Y - before.Y, place.X - before.X) * 180 / MathF.PI);
    }

    /// <summary>The way winds: down, to the right, up, to the right, and down again.</summary>
    private Vector2 PlaceOf(int index)
    {
        int columns = (_showEventModel.Levels.Count + 1) / 2, column = index / 2;
        bool isBelow = index % 2 == 1 ^ column % 2 == 1;
        return step * new Vector2(column - (columns - 1) / 2f, isBelow ? 0.5f : -0.5f);
    }

    protected override void OnEnabled()
    {
        _titleText.Term = _showEventModel.Texts.Title;
        _headlineText.Term = _showEventModel.Texts.Headline;
        _descriptionText.Term = _showEventModel.Texts.Description;
        _chestController.Object.SetActive(_showEventModel.Reward.WindowType == RewardEventWindowType.Chest);
        _chestController.SetColor(ChestColor.Red);
        counter.SetEvent(_showEventModel, static () => DialogsManager.GetWindowFSMLumoUI(WindowName).Hide());
        base.OnEnabled();
    }
}
