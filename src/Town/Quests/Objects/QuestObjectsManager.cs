using Citizens;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Hud;
using Tutorials;

namespace Quests;

/// <summary>
/// Binds the current quest to whoever gives it in the town: plays its dialogues, shows its bubble,
/// and answers the bubble's taps with the quest's reward.
/// </summary>
public sealed class QuestObjectsManager(GameQuestsManager quests)
{
    /// <summary>The player learns how dialogues go in the first chapter, so none of it can be skipped.</summary>
    private const string FirstChapter = "loc00";

    /// <summary>The building that tells when the chapter's picture is whole.</summary>
    private const string PictureBuilding = "b_tavern";

    /// <summary>Seconds for which a quest giver who walks about waits for the camera.</summary>
    private const float CameraTime = 4;

    /// <summary>The finest place of the friend's town.</summary>
    private static readonly Vector2 Square = new(50, 50);

    private Map map = null!;
    private CitizensMeetingsDialogsController dialogs = null!;

    private bool CanSkipDialog => quests.CurrentPuzzle is { ID: not FirstChapter };

    private bool ShowMeetings => quests.CurrentPuzzle is { ShowMeetings: true };

    /// <summary>The town is there: from now on the story speaks through it.</summary>
    public void GeneralLoad(Map town)
    {
        map = town;
        dialogs = new(town);
        quests.QuestStateChanged += OnQuestStateChanged;
        quests.QuestRewarded += OnQuestStateChanged;
        quests.PuzzleStateChanged += OnPuzzleStateChanged;
    }

    public void Clear()
    {
        quests.QuestStateChanged -= OnQuestStateChanged;
        quests.QuestRewarded -= OnQuestStateChanged;
        quests.PuzzleStateChanged -= OnPuzzleStateChanged;
    }

    /// <summary>Null when nobody in the town has a quest, as in another's.</summary>
    public IQuestObject? GetCurrentQuestObject()
    {
        if (State.Current.IsAlien || quests.IsMainGameComplete || quests.CurrentQuest is not { } quest)
            return null;
        if (quest.Reward is { Type: PuzzleQuestRewardDescription.RewardType.Location, Location: var location })
            return map.LocationsManager.GetDarknessPart((byte)location).Quest;
        if (quest.InitBuilding == "")
            return GetCitizen(quest.InitCharacter);
        MapObject? building = map.MapObjectsController.FindExistingObject(GivingBuilding(quest));
        return building == null ? null : building.Object.Get<MapObjectQuest>();
    }

    /// <summary>The building that wears the quest's bubble: once it is rewarded, the one that it has brought, if that can give quests.</summary>
    private static string GivingBuilding(PuzzleQuest quest)
    {
        BuildingDescription reward = quest.Reward.BuildingInfo;
        if (quest.State < QuestState.Rewarded || reward.IsUpgrade)
            return quest.InitBuilding;
        MapObject? brought = MapObjectsController.FindObject(reward.Id);
        return brought != null && brought.Object.Get<MapObjectQuest>() != null ? reward.Id : quest.InitBuilding;
    }

    /// <summary>The town may have lost the building that gives the quest, or never had it; nobody could go on then.</summary>
    private void RestoreGiver()
    {
        // With the reward its building comes by itself.
        if (State.Current.IsAlien || quests.CurrentQuest is not { State: < QuestState.Rewarded } quest || quest.InitBuilding == "" || quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Location
            || map.MapObjectsController.FindExistingObject(GivingBuilding(quest)) != null)
            return;
        map.AddMissing(GivingBuilding(quest));
        map.Save();
    }

    /// <summary>The current quest is won, and its reward waits.</summary>
    public bool CanTakeReward => quests.CurrentQuest is { State: QuestState.Completed or QuestState.Rewarding } && !State.Player.WasCurrentQuestRewarded;

    /// <summary>Brings the player to the reward of the current quest.</summary>
    public void TakeReward()
    {
        if (!CanTakeReward)
            return;
        PuzzleQuest quest = quests.CurrentQuest!;
        HidePopupQuest(quest);
        quests.QuestRewardsManager.TakeReward(map, quest);
    }

    /// <summary>The Councillor speaks for the goddess, and for those who aren't in the town.</summary>
    private CitizenQuest? GetCitizen(CitizenName name)
    {
        CitizensSpawner people = map.Get<SpecialCitizensController>()!.Citizens;
        ScenarioCitizen? citizen = people.GetCitizen(name);
        if (citizen == null)
            citizen = people.GetCitizen(CitizenName.Councillor);
        return citizen == null ? null : citizen.Get<CitizenQuest>();
    }

    /// <summary>Where the town's camera finds the story: at whoever has a quest, else at the finished picture, else in the newest part of the town.</summary>
    public Vector2 GetCurrentQuestObjectPosition()
    {
        if (State.Current.IsAlien)
            return NewestPart;
        IQuestObject? giver = GetCurrentQuestObject();
        if (Entity.Exists(giver))
            return giver.GetCellPosition();
        MapObject? tavern = map.MapObjectsController.FindExistingObject(PictureBuilding);
        if (quests.CurrentState == PuzzleState.NeedDigging && tavern != null)
            return tavern.Cell.Position + tavern.Middle;
        return quests.CurrentQuest is { Reward.Territory: { IsCleaned: true, Cells: [var cell, ..] } }
            ? Cell.PositionOf(cell.X, cell.Y)
            : NewestPart;
    }

    private Vector2 NewestPart => State.Current.IsBot ? Cell.PositionOf(Square.X, Square.Y) : map.LocationsManager.GetCameraPoint(map.LocationsManager.CurrentLocationId).Position;

    private void OnQuestStateChanged(PuzzleQuest quest, Action? goOn)
    {
        RestoreGiver();
        switch (quest.State)
        {
            case QuestState.WaitingDialog:
                map.Run(InteractWithQuestObject(quest, goOn));
                break;
            case QuestState.Started:
                ShowBubble(quest, goOn, isQuestComplete: false);
                break;
            case QuestState.Completed or QuestState.Rewarding when !State.Player.WasCurrentQuestRewarded:
                ShowBubble(quest, goOn, isQuestComplete: true);
                break;
            case QuestState.FinalDialog when goOn != null:
                map.Run(dialogs.PlayFinishDialog(quest, CanSkipDialog, ShowMeetings, HidePopupQuest, goOn));
                break;
        }
    }

    private void OnPuzzleStateChanged(PuzzleState state)
    {
        MapObject? tavern = map.MapObjectsController.FindExistingObject(PictureBuilding);
        MapObjectPuzzle? holder = tavern == null ? null : tavern.Object.Get<MapObjectPuzzle>();
        if (state == PuzzleState.NeedDigging && holder != null)
        {
            holder.PreparePuzzleTouchActivation(static () => DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Show());
        }
        else if (state == PuzzleState.DiggedAndRewarded)
        {
            if (holder != null)
                holder.PopupPuzzleTouchInstance.Hide();

            // Also after a start: the game may have ended between the chest and the rest.
            Tween.Delay(0, () => ChapterEnding.GoOn(map, quests)).Start();
        }
    }

    private void ShowBubble(PuzzleQuest quest, Action? goOn, bool isQuestComplete)
    {
        IQuestObject? giver = GetCurrentQuestObject();
        if (!Entity.Exists(giver))
        {
            Log.Error($"Could not find quest object for quest {quest.ID} in state {quest.State}");
            return;
        }
        giver.PrepareQuestTouchActivation(
            () => OnQuestObjectClicked(giver, () => map.Run(InteractWithQuestObject(quest, goOn))), isQuestComplete, quest.DoneLevelsCount, quest.Levels.Count);
    }

    private void OnQuestObjectClicked(IQuestObject giver, Action goOn)
    {
        if (dialogs.IsPlaying || quests.CurrentQuest is not { } quest || !GameScreen.Current.TakesTouches)
            return;
        giver.PopupQuestTouchInstance.AnimateClick();
        if (!quests.QuestRewardsManager.IsStarFly && !quest.IsDone)
            TellOfMissingStars(quest);
        else
            quests.QuestRewardsManager.FlyStar(giver.PopupQuestTouchInstance, quest.Levels.Count, goOn);
    }

    private static void TellOfMissingStars(PuzzleQuest quest)
    {
        // While another lesson speaks, a line over the town has to do.
        if (!Tutorial.StartInfinityTutorial(Tutorial.Type.StarAlert))
            GameScreen.Current.Say("hud_allert_star", $"{quest.Levels.Count - quest.DoneLevelsCount}");
    }

    private IEnumerator<Wait> InteractWithQuestObject(PuzzleQuest quest, Action? goOn)
    {
        TownReports.QuestTouched(quest);
        if (quest.State == QuestState.WaitingDialog)
        {
            IQuestObject? giver = GetCurrentQuestObject();
            if (Entity.Exists(giver))
                giver.StopAndWaitForFollowingCamera(CameraTime);
            yield return Wait.For(dialogs.PlayStartDialog(quest, CanSkipDialog, ShowMeetings, goOn));
        }
        else
        {
            TakeReward();
        }
    }

    private void HidePopupQuest(PuzzleQuest quest)
    {
        IQuestObject? giver = GetCurrentQuestObject();
        if (Entity.Exists(giver))
            giver.PopupQuestTouchInstance.Hide();
    }
}
