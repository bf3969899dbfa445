using Game.Cutscenes;
using MatchGame;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.LutBoxes;
using Quarrowfall.Town.LiveOps.NewYear;
using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Rewards;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>Knows which events are on, opens them, and takes in what the player has won and lost in their levels.</summary>
public sealed class GameEventController(GameQuestsManager quests) : LevelChainController(quests, QuestType.GameEvent, DialogType.Event)
{
    private const string OverTerm = "event_over";

    /// <summary>How a gift's place in the town is shown.</summary>
    private static readonly CameraDescription GiftCamera = new(0, 0, 4, 2);

    /// <summary>The events that the player can play now.</summary>
    public IEnumerable<GameEventModel> ActualEvent => Calendar.Where(IsActualEvent);

    /// <summary>The events that the calendar has today, without those that are over and still keep a won chest.</summary>
    public IEnumerable<GameEventModel> HeldNow => ActualEvent.Where(static model => !IsOver(model));

    /// <summary>Events that are over, whose levels the player has all won, and whose chests he hasn't taken, however long ago that was.</summary>
    public IEnumerable<GameEventModel> LeftPrizes =>
        Progress.WonOf(Progress.UnfinishedOf(HeldUntilNow)).Where(model => IsOver(model) && IsActualEvent(model));

    private static IEnumerable<GameEventModel> Calendar => Progress.AsBegun(GameEventsConfig.Instance.Events.Select(static known => known.At(EventClock.Now)));

    /// <summary>Every time that an event was held: the player may have been away for long, or his machine may have slept in the middle of a level.</summary>
    private static IEnumerable<GameEventModel> HeldUntilNow => Progress.AsBegun(GameEventsConfig.Instance.Events.SelectMany(static known => known.Until(EventClock.Now)));

    private static GameEventsState Progress => new(State.Player);

    /// <summary>What has ended since then the player has seen end, even if he was on the board.</summary>
    private readonly long began = EventClock.Now;

    /// <summary>Who has won all levels may still take the chest when the time is over.</summary>
    public bool IsActualEvent(GameEventModel model) => model.StartDate < EventClock.Now && (!IsOver(model) || Progress.IsEventCompleteAllLevel(model))
        && IsOpenToPlayer(model);

    /// <summary>Events that will begin; what the player lacks for them now isn't expected to come meanwhile.</summary>
    public IEnumerable<GameEventModel> GetPossibleEventsInFuture() =>
        GameEventsConfig.Instance.Events.Select(static known => known.Next(EventClock.Now)).Where(model => model.StartDate > EventClock.Now && IsOpenToPlayer(model));

    private static GameEventModel? Find(string eventId) => HeldUntilNow.FirstOrDefault(known => known.EventId == eventId);

    private static bool IsOver(GameEventModel model) => EventClock.NowFor(model) >= model.EndDate;

    private bool IsOpenToPlayer(GameEventModel model) => (model.IsForced || Quests.GetQuestCompleteTotalCount(model.StartQuestId) > 0)
        && !Progress.IsFinishEvent(model.EventId)
        && (model.DependencyEvent == "" || Progress.IsFinishEvent(model.DependencyEvent));

    /// <summary>The game ends: whoever sets the clock back before the next start gains nothing.</summary>
    public void NoteTime()
    {
        foreach (GameEventModel model in Calendar)
        {
            // Also when the player has finished it: the next one must not end early for a clock that was ahead.
            EventClock.ForgetFarFrom(model);
            if (IsActualEvent(model) || began < model.EndDate && model.StartDate < EventClock.Now && IsOpenToPlayer(model))
                EventClock.Note(model);
        }
    }

    /// <summary>Of the event's button. The first time its people say what it is about.</summary>
    public void OnEventButtonClick(GameEventModel model)
    {
        TownReports.EventOpened(model.EventId);
        if (Progress.IsCompleteDialog(model.EventId))
            ShowEventWindow(model);
        else if (IsActualEvent(model))
            Introduce(model.EventId, model.StartDialog, model.StartCamera, () => Progress.AddCompletedDialog(model.EventId), () => ShowEventWindow(model));
        else
            GameScreen.Current.Say(OverTerm);
    }

    /// <summary>Opens the first event whose people haven't spoken yet. This edition leaves it to the player to come; developers can call it.</summary>
    public void CheckStartEvent()
    {
        if (ActualEvent.FirstOrDefault(static model => !Progress.IsCompleteDialog(model.EventId)) is { } unheard)
            OnEventButtonClick(unheard);
    }

    /// <summary>An event may have ended since its button was shown, or while one of its levels was played.</summary>
    public void ShowEventWindow(GameEventModel model)
    {
        if (!IsActualEvent(model))
            GameScreen.Current.Say(OverTerm);
        else if (model.Type == GameEventType.HappyNewYear)
            NewYearEventWindow.Show(model);
        else
            EventWindow.Show(model);
    }

    public void StartLevel(GameEventModel model, string level) => StartLevel(model, level, model.EventId);

    public void NotifyFinishMatch3(Match3Result result)
    {
        GameEventModel? played = Find(result.EventId);
        Reward? found = null;
        Book(result, level =>
        {
            Progress.AddCompleteLevel(result.EventId, level);
            found = OpenLutBox(played, level);
        }, () =>
        {
            if (played is not null)
                Progress.ClearCompleteLevels(played);
        });
        if (found is { } reward)
            Map.Instance!.Run(Stage.Current.Show(Act.LastLevel, () => LutBoxWindow.Show(reward)));

        // Found anew: whoever has just lost the levels of an earlier version goes on with this one's.
        if (played is not null && IsActualEvent(played))
            GoOnAfterLevel(() => ShowEventWindow(Find(result.EventId)!));
        else if (Quests.M3State == Match3State.Match3Finished)
            Map.Instance!.Run(SayThatItIsOver());
    }

    /// <summary>Its last night has ended while the player was on the board. What comes next waits until he has read that.</summary>
    private static IEnumerator<Wait> SayThatItIsOver()
    {
        using Turn turn = Stage.Current.Ask(Act.LastLevel);
        (turn.ClearsScreen, turn.CatchesTouches) = (false, false);
        yield return turn.Begin;
        GameScreen.Current.Say(OverTerm);
        yield return Wait.Seconds(ReadingTime.Of(Localization.Translate(OverTerm)));
    }

    /// <summary>Gives what the level's box holds; the player's state is saved with it before he sees anything.</summary>
    private static Reward? OpenLutBox(GameEventModel? played, string level)
    {
        if (played?.LutBoxes.GetValueOrDefault(level) is not { } name)
            return null;
        if (LUTBoxConfig.Instance.GetItem(name) is not { } box)
        {
            Log.Error($"There is no box \"{name}\" for the level {level}.");
            return null;
        }
        Reward drawn = box.RandomObject(Chance.Range(0f, 1f));
        drawn.Give();
        return drawn;
    }

    /// <summary>For developers: holds the events of a kind from now on, whatever the calendar and the story say.</summary>
    public void HoldNow(GameEventType type)
    {
        GameEventsConfig.Instance.HoldNow(type);
        DressTown();
    }

    internal void DressTown() => Map.Instance!.MapArrangementActionsController.TryToLoadEventEnvironment(HeldNow);

    /// <summary>For developers: the chests of all events are there to be taken.</summary>
    public void CompleteLevels()
    {
        foreach (GameEventModel model in ActualEvent)
            foreach (string level in model.Levels)
                Progress.AddCompleteLevel(model.EventId, level);
    }

    /// <summary>Opens the event's chest. Taking it ends the event for the player; he may do so while it still waits for its time, or be offered it anew.</summary>
    public void FinishEvent(GameEventModel model, Act act = Act.Wanted, Func<bool>? isTime = null)
    {
        if (IsActualEvent(model) && Progress.IsEventCompleteAllLevel(model))
            Map.Instance!.Run(HandOver(model, act, isTime));
    }

    private IEnumerator<Wait> HandOver(GameEventModel model, Act act, Func<bool>? isTime)
    {
        bool isScroll = model is { Type: not GameEventType.HappyNewYear, Reward.WindowType: RewardEventWindowType.Scroll };
        using (Turn? turn = Stage.Current.AskOnce(model.EventId, act, isTime))
        {
            if (turn is null)
                yield break;
            yield return turn.Begin;
            if (isScroll)
                yield return Wait.For(BringGift(model));
            else if (model.Type == GameEventType.HappyNewYear)
                yield return Wait.For(ChestRewardWindow.Open(model, ChestColor.Blue, () => CompleteEvent(model), NewYearEventWindow.RewardWindowName));
            else
                yield return Wait.For(ChestRewardWindow.Open(model, ChestColor.Red, () => CompleteEvent(model)));
            if (model.Type != GameEventType.HappyNewYear)
                yield return Wait.For(Speak(model.FinishDialog));
        }

        // What was won for the town can be placed at once.
        if (!isScroll && model.Reward.Decoration is { } won)
            DecorationsWindow.ShowEventItem(won.Decoration);
    }

    /// <summary>Notes, to be saved with the rewards, that the player has had them. An event that may be repeated begins anew.</summary>
    private static void CompleteEvent(GameEventModel model)
    {
        Progress.AddFinishEvent(model.EventId);
        TownReports.EventWon(model.EventId, model.Reward.Rewards);
        if (model.ClearEventProgress)
            ClearEventProgress(model.EventId, model.ClearDependentEventProgress);
    }

    /// <param name="withDependent">Also of the events that had to be finished before.</param>
    private static void ClearEventProgress(string eventId, bool withDependent)
    {
        // Events that wait for each other would lead round in a circle.
        HashSet<string> cleared = [];
        while (cleared.Add(eventId) && Find(eventId) is { } model)
        {
            Progress.ClearAllEventData(model);
            if (!withDependent)
                return;
            eventId = model.DependencyEvent;
        }
    }

    /// <summary>A magic scroll brings the decoration, which is among the player's gifts until it stands in the town.</summary>
    private static IEnumerator<Wait> BringGift(GameEventModel model)
    {
        Map map = Map.Instance!;
        string gift = model.Reward.DecorationId;
        MapObject template = MapObjectsController.FindObject(gift)!;
        Cell cell = map.MapCellsController.FindFreeSpaceAround(Cell.PositionOf(model.Reward.CameraPosition.X, model.Reward.CameraPosition.Y), template);
        BuildingDescription building = new(gift) { Position = cell };
        yield return Wait.For(EventRewardWindow.SetMagicScroll(new(building, model.GetChestRewards(), template.PictureAt(cell), GiftCamera, () => CompleteEvent(model))));
        yield return CutsceneCaller.Run(map, building, TerritoryDescription.None,
            () => State.Player.DecorationsInStore.RemoveFromStore(DecorationsInStore.StoreType.Gift, gift));
    }
}
