using Citizens;
using Tutorials;

namespace Quests;

/// <summary>Finds whoever gives the current quest in the town, and lets him wear its bubble.</summary>
public sealed class QuestObjectsManager(GameQuestsManager quests)
{
    /// <summary>The building that tells when the chapter's picture is whole.</summary>
    private const string PictureBuilding = "b_tavern";

    /// <summary>The finest place of the friend's town.</summary>
    private static readonly Cell Square = new(50, 50);

    private Map map = null!;

    /// <summary>The current quest is won, and its reward waits.</summary>
    public bool CanTakeReward => quests.Phase == StoryPhase.RewardWaits;

    private Vector2 NewestPart => State.Current.IsBot ? Square.Position : map.LocationsManager.GetCameraPoint(map.LocationsManager.CurrentLocationId).Position;

    public void GeneralLoad(Map town) => map = town;

    /// <summary>Brings the player to the reward of the current quest.</summary>
    public void TakeReward() => quests.IsRewardWanted |= CanTakeReward;

    /// <summary>Null when nobody in the town has a quest, as in another's.</summary>
    public IQuestObject? GetCurrentQuestObject()
    {
        if (State.Current.IsAlien || quests.CurrentQuest is not { } quest)
            return null;
        if (quest.Reward is { Type: PuzzleQuestRewardDescription.RewardType.Location, Location: var location })
            return map.LocationsManager.GetDarknessPart((byte)location).Quest;
        if (quest.InitBuilding == "")
            return GetCitizen(quest.InitCharacter);
        MapObject? building = map.MapObjectsController.FindExistingObject(GivingBuilding(quest));
        return building == null ? null : building.Object.Get<MapObjectQuest>();
    }

    /// <summary>The building that wears the quest's bubble: once it is rewarded, the one that it has brought, if that can give quests.</summary>
    private string GivingBuilding(PuzzleQuest quest)
    {
        BuildingDescription reward = quest.Reward.BuildingInfo;
        if (quests.Phase != StoryPhase.Rewarded || reward.IsUpgrade)
            return quest.InitBuilding;
        MapObject? brought = MapObjectsController.FindObject(reward.Id);
        return brought != null && brought.Object.Get<MapObjectQuest>() != null ? reward.Id : quest.InitBuilding;
    }

    /// <summary>The town may have lost the building that gives the quest, or never had it; nobody could go on then.</summary>
    public void RestoreGiver()
    {
        // With the reward its building comes by itself.
        if (quests.Phase == StoryPhase.Rewarded || quests.CurrentQuest is not { InitBuilding: not "" } quest || quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Location
            || map.MapObjectsController.FindExistingObject(GivingBuilding(quest)) != null)
            return;
        map.AddMissing(GivingBuilding(quest));
        map.Save();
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
        if (quests.Phase == StoryPhase.ChestWaits && tavern != null)
            return tavern.Cell.Position + tavern.Middle;
        return quests.CurrentQuest is { Reward.Territory: { IsCleaned: true, Cells: [var cell, ..] } }
            ? Cell.PositionOf(cell.X, cell.Y)
            : NewestPart;
    }

    /// <summary>Shows how far the quest is, over whoever gives it. A tap tells what is missing, or takes the reward.</summary>
    public void ShowBubble()
    {
        RestoreGiver();
        PuzzleQuest quest = quests.CurrentQuest!;
        if (quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Building)
            map.Colours.Kindle(quest.Reward.BuildingInfo, (float)quest.DoneLevelsCount / quest.Levels.Count);
        IQuestObject? giver = GetCurrentQuestObject();
        if (Entity.Exists(giver))
            giver.PrepareQuestTouchActivation(() => OnQuestObjectClicked(giver), CanTakeReward, quest.DoneLevelsCount, quest.Levels.Count);
        else
            Log.Error($"Could not find quest object for quest {quest.ID} in phase {quests.Phase}");
    }

    public void HideBubble()
    {
        IQuestObject? giver = GetCurrentQuestObject();
        if (Entity.Exists(giver))
            giver.Withdraw();
    }

    /// <summary>The finished picture hangs over the tavern, and leads to its window.</summary>
    public void ShowPicture()
    {
        MapObjectPuzzle? holder = PictureHolder;
        if (holder != null)
            holder.PreparePuzzleTouchActivation(static () => DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Show());
    }

    public void HidePicture()
    {
        MapObjectPuzzle? holder = PictureHolder;
        if (holder != null)
            holder.Withdraw();
    }

    private MapObjectPuzzle? PictureHolder
    {
        get
        {
            MapObject? tavern = map.MapObjectsController.FindExistingObject(PictureBuilding);
            return tavern == null ? null : tavern.Object.Get<MapObjectPuzzle>();
        }
    }

    private void OnQuestObjectClicked(IQuestObject giver)
    {
        if (quests.CurrentQuest is not { } quest || Stage.Current.IsTaken)
            return;
        giver.PopupQuestTouchInstance.AnimateClick();
        if (CanTakeReward)
            TakeReward();

        // While another lesson speaks, a line over the town has to do.
        else if (!Tutorial.IsTutorialActive(Tutorial.Type.StarAlert) && !Tutorial.StartInfinityTutorial(Tutorial.Type.StarAlert))
            GameScreen.Current.Say("hud_allert_star", $"{quest.Levels.Count - quest.DoneLevelsCount}");
    }
}
