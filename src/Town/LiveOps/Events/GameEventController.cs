using MatchGame;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Rewards;
using Quests;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>Knows which events are on, opens them, and takes in what the player has won and lost in their levels.</summary>
public sealed class GameEventController(GameQuestsManager quests) : LevelChainController(quests, QuestType.GameEvent, DialogType.Event)
{
    /// <summary>The events that the player can play now.</summary>
    public IEnumerable<GameEventModel> ActualEvent => GameEventsConfig.Instance.Events.Select(static known => known.At(EventClock.Now)).Where(IsActualEvent);

    private static GameEventsState Progress => new(State.Player);

    /// <summary>Who has won all levels may still take the chest when the time is over, until the event is held again.</summary>
    public bool IsActualEvent(GameEventModel model) => model.StartDate < EventClock.Now && (EventClock.NowFor(model) < model.EndDate || Progress.IsEventCompleteAllLevel(model))
        && IsOpenToPlayer(model);

    /// <summary>Events that will begin; what the player lacks for them now isn't expected to come meanwhile.</summary>
    public IEnumerable<GameEventModel> GetPossibleEventsInFuture() =>
        GameEventsConfig.Instance.Events.Select(static known => known.Next(EventClock.Now)).Where(model => model.StartDate > EventClock.Now && IsOpenToPlayer(model));

    private bool IsOpenToPlayer(GameEventModel model) => Quests.GetQuestCompleteTotalCount(model.StartQuestId) > 0
        && !Progress.IsFinishEvent(model.EventId)
        && (model.DependencyEvent == "" || Progress.IsFinishEvent(model.DependencyEvent));

    /// <summary>The game ends: whoever sets the clock back before the next start gains nothing.</summary>
    public void NoteTime()
    {
        foreach (GameEventModel model in ActualEvent)
            EventClock.Note(model);
    }

    /// <summary>Of the event's button. The first time its people say what it is about.</summary>
    public void OnEventButtonClick(GameEventModel model)
    {
        TownReports.EventOpened(model.EventId);
        if (Progress.IsCompleteDialog(model.EventId))
            ShowEventWindow(model);
        else if (IsActualEvent(model))
            Speak(model.StartDialog, () =>
            {
                Progress.AddCompletedDialog(model.EventId);
                State.Player.Save();
                ShowEventWindow(model);
            });
    }

    /// <summary>An event may have ended since its button was shown, or while one of its levels was played.</summary>
    public void ShowEventWindow(GameEventModel model)
    {
        if (IsActualEvent(model))
            EventWindow.Show(model);
        else
            GameScreen.Current.Say("event_over");
    }

    public void StartLevel(GameEventModel model, string level) => StartLevel(model, level, model.EventId);

    public void NotifyFinishMatch3(Match3Result result)
    {
        GameEventModel? played = GameEventsConfig.Instance.Events.Select(static known => known.At(EventClock.Now)).FirstOrDefault(known => known.EventId == result.EventId);
        Book(result, level => Progress.AddCompleteLevel(result.EventId, level), () =>
        {
            if (played is not null)
                Progress.ClearCompleteLevels(played);
        });
        GoOnAfterLevel(() => ShowEventWindow(played ?? new(result.EventId)));
    }

    /// <summary>For developers: the chests of all events are there to be taken.</summary>
    public void CompleteLevels()
    {
        foreach (GameEventModel model in ActualEvent)
            foreach (string level in model.Levels)
                Progress.AddCompleteLevel(model.EventId, level);
    }

    /// <summary>Opens the event's chest. Taking it ends the event for the player.</summary>
    public void FinishEvent(GameEventModel model)
    {
        if (!IsActualEvent(model) || !Progress.IsEventCompleteAllLevel(model))
            return;
        ChestRewardWindow.Show(model, ChestColor.Red, () =>
        {
            Progress.AddFinishEvent(model.EventId);
            TownReports.EventWon(model.EventId, model.Reward.Rewards);
            Tween.Delay(0, () => Speak(model.FinishDialog, () => ShowGift(model))).Start();
        });
    }

    /// <summary>What was won for the town can be placed at once.</summary>
    private static void ShowGift(GameEventModel model)
    {
        if (model.Reward.Decoration is not null)
            DecorationsWindow.Open(ShopTab.Event);
        else
            GameScreen.Current.Show();
    }
}
