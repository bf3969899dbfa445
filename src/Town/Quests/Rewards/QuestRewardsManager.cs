using Citizens;
using Game.Cutscenes;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Reports;

namespace Quests;

/// <summary>Hands out what a won quest pays: its stars fly to whoever gave it, and the reward appears in the town. Each is a step of the story, to be run in its turn on the stage.</summary>
public sealed class QuestRewardsManager(GameQuestsManager quests)
{
    /// <summary>Seconds between two stars, and before and after the bubble leaves.</summary>
    private const float StarGap = 0.2f, BubbleLeaves = 0.3f;

    /// <summary>Seconds for which the picture's button stays when it has its new piece.</summary>
    private const float LookAtPiece = 0.5f;

    /// <summary>Something may be taken from the screen on its way; the story goes on all the same.</summary>
    private const float LongestFlight = 3;

    private const float PieceSize = 130;

    /// <summary>Seconds in which something comes back that had made way for the picture of what is new.</summary>
    private const float ReturnTime = 0.15f;

    /// <summary>Half the height of what is seen when the coins of a quiet moment fly, and the seconds for that.</summary>
    private const float WholeReward = 3, LookAtPay = 1.6f;

    private int flown;

    /// <summary>Whoever gave the quest has them. They stay in the player's state until the quest is finished.</summary>
    public int GivenStars => quests.Phase switch
    {
        StoryPhase.RewardWaits => flown,
        StoryPhase.Rewarded => quests.CurrentQuest!.Levels.Count,
        _ => 0,
    };

    public IEnumerator<Wait> FlyStar(PopupQuestTouch questPopup, int starsCount)
    {
        Node counter = GameScreen.Current.PlaceOf(HudPart.Stars)!;

        // The reward may need a place in plain sight.
        Map.Instance!.Run(Map.Instance.Sight.GetReady());
        int missing = starsCount;
        for (flown = 0; flown < starsCount;)
        {
            flown++;
            FlyingPrize.FlyToTown("ui/icon_star", counter, questPopup.PrizeTarget, () =>
            {
                questPopup.AnimateClick(withSound: false);
                missing--;
            });
            yield return Wait.Seconds(StarGap);
        }
        yield return Wait.Until(() => missing == 0, LongestFlight);
        yield return Wait.Seconds(StarGap);
        questPopup.AnimateDisappear();
        yield return Wait.Seconds(BubbleLeaves);
    }

    /// <summary>In some saves a quest counts as paid, but the district that it gives is still dark.</summary>
    public void OpenPaidDistricts(Map map)
    {
        int paid = quests.Config.Quests
            .Where(quest => quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Location && quests.GetQuestCompleteTotalCount(quest.ID) > 0)
            .Select(static quest => quest.Reward.Location).DefaultIfEmpty().Max();
        if (paid > State.Player.LastOpenLocationId)
            map.LocationsManager.OpenLocation((byte)paid);
    }

    /// <summary>Leads the player to the place of the reward, holds it up, and lets it appear there. A find is held up by itself.</summary>
    public IEnumerator<Wait> TakeReward(Map map, PuzzleQuest quest)
    {
        if (quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Collection)
        {
            State.Player.SaveTogether(() => Pay(map, quest));
            yield break;
        }
        if (quest.Reward.BuildingInfo.IsQuiet)
        {
            yield return PlaceReward(map, quest, () => Pay(map, quest));
            yield break;
        }
        map.mapPanZoom.ZoomTo(quest.Reward.PinchZoom, PlaceOf(map, quest), PuzzleQuest.RewardFlightTime);

        // The new thing is held up where the old one was; both at once would be a muddle.
        MapObject? old = quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Building ? map.FindStanding(quest.Reward.BuildingInfo) : StageOf(map, quest.Reward);
        if (old != null)
            old.FadeAway(PuzzleQuest.RewardFlightTime);
        bool isTaken = false;
        QuestRewardWindow.Show(quest, SpotOf(map, quest), () => isTaken = true);
        yield return Wait.Until(() => isTaken);

        // A scene begins with what has stood there.
        if (old != null && quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Custom)
            old.Fade(0, 1, ReturnTime);
        float given = Time.Now;
        yield return PlaceReward(map, quest, () =>
        {
            given = Time.Now;
            Pay(map, quest);
            if (quest.Reward.Camera is { } view)
                map.mapPanZoom.ZoomTo(view);
        });
        yield return Wait.Seconds(given + quest.Reward.LookTime - Time.Now);
    }

    private Routine PlaceReward(Map map, PuzzleQuest quest, Action note) => quest.Reward switch
    {
        { Type: PuzzleQuestRewardDescription.RewardType.Building, BuildingInfo.Id: not "" } reward => CutsceneCaller.Run(map, BuildingOf(map, quest), map.WithoutHouses(reward.Territory), note),
        { Type: PuzzleQuestRewardDescription.RewardType.Location } reward => CutsceneCaller.OpenLocation(map, (byte)reward.Location, note),
        { Type: PuzzleQuestRewardDescription.RewardType.Custom } reward => CutsceneCaller.RunScene(map, reward.BuildingInfo.Id, note),
        _ => CutsceneCaller.GiveNothing(map, note),
    };

    /// <summary>What the town gets by a quest, without any scene.</summary>
    public static void GiveUnseen(Map map, PuzzleQuest quest)
    {
        PuzzleQuestRewardDescription reward = quest.Reward;
        if (reward.Type == PuzzleQuestRewardDescription.RewardType.Location)
            map.LocationsManager.OpenLocation((byte)reward.Location);
        else if (reward.Type == PuzzleQuestRewardDescription.RewardType.Custom)
            CutsceneCaller.GiveUnseen(map, reward.BuildingInfo.Id);
        else if (reward.Type == PuzzleQuestRewardDescription.RewardType.Building)
            CutsceneCaller.BuildUnseen(map, BuildingOf(map, quest), reward.Territory);
    }

    /// <summary>All that a quest pays besides its building, and the note that it was given; whoever calls saves it with that.</summary>
    private void Pay(Map map, PuzzleQuest quest)
    {
        new GameCollectionsManager(State.Player).RevealNewCollectionItem(quest.Reward.CollectionItemId);
        BuildingDescription reward = quest.Reward.BuildingInfo;
        if (quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Decoration || reward.DropScroll)
            CutsceneCaller.DropDecorations(map, reward, Crowd.FindOpenGround(map, quest.ScrollPosition.Position));
        PayCoins(reward, quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Building ? map.MapObjectsController.FindExistingObject(reward.Id) : null);
        quests.NoteRewarded();
        flown = 0;
    }

    /// <summary>The coins that come with something new. Whoever calls saves them with it.</summary>
    internal static void PayCoins(BuildingDescription reward, MapObject? built)
    {
        if (reward.PremiumCoinsCount <= 0)
            return;
        if (built != null)
            TownReports.RewardBuilt(built, reward.PremiumCoinsCount);
        Reward coins = new(RewardName.coin, reward.PremiumCoinsCount);
        coins.Give();
        if (!reward.IsQuiet)
            ShowPay(coins, built);
    }

    public void LookAtReward(Map map, PuzzleQuest quest) => map.mapPanZoom.ZoomTo(WholeReward, PlaceOf(map, quest), PuzzleQuest.RewardFlightTime);

    /// <summary>After the last word of a quiet moment the player sees what it has paid him: the town has had it since then.</summary>
    public IEnumerator<Wait> ShowQuietPay(Map map, PuzzleQuest quest)
    {
        LookAtReward(map, quest);
        yield return Wait.Seconds(PuzzleQuest.RewardFlightTime);
        MapObject? raised = map.MapObjectsController.FindExistingObject(CutsceneCaller.ThingOf(quest.Reward.BuildingInfo.Id));
        if (raised != null && CutsceneCaller.IsSeenLater(quest.Reward.BuildingInfo.Id))
            raised.Celebrate(BuildDoneEffect.EffectType.Build, 0);
        ShowPay(new(RewardName.coin, quest.Reward.BuildingInfo.PremiumCoinsCount), raised);
        if (raised != null)
            Map.ShowPrestige(raised, raised.CurrentLevel.Prestige);
        yield return Wait.Seconds(LookAtPay);
    }

    /// <param name="from">The camera is there already when nothing stands there.</param>
    private static void ShowPay(Reward coins, MapObject? from)
    {
        coins.Fly(from == null ? null : from.Node);
        GameScreen.Current.ShowCounters();
    }

    /// <summary>What the quest builds. Something new without a place of its own gets free ground in plain sight, beside whoever gave the quest.</summary>
    private static BuildingDescription BuildingOf(Map map, PuzzleQuest quest)
    {
        BuildingDescription building = quest.Reward.BuildingInfo;
        if (quest.Reward.Type != PuzzleQuestRewardDescription.RewardType.Building)
            return building;
        if (building.HasPlace || building.IsUpgrade)
            return map.WithPlace(building);
        MapObject? template = MapObjectsController.FindObject(building.Id), giver = map.MapObjectsController.FindExistingObject(quest.InitBuilding);
        if (template == null || giver == null)
            return building;
        return building with { Position = map.MapCellsController.FindFreeSpaceAround(giver.Cell.Position + giver.Middle, template) };
    }

    /// <summary>Where the reward's scene is played, if it has one and the town that thing.</summary>
    private static MapObject? StageOf(Map map, PuzzleQuestRewardDescription reward) =>
        reward.Type == PuzzleQuestRewardDescription.RewardType.Custom ? CutsceneCaller.StageOf(map, reward.BuildingInfo.Id) : null;

    /// <summary>Where the camera goes.</summary>
    private static Vector2 PlaceOf(Map map, PuzzleQuest quest)
    {
        MapObject? stage = StageOf(map, quest.Reward);
        if (stage != null)
            return stage.Cell.Position + stage.Middle;
        if (BuildingOf(map, quest) is var own && own.Position != quest.Reward.BuildingInfo.Position)
            return own.Position.Position;
        if (!quest.IsCameraFollowingBuilding)
            return Cell.PositionOf(quest.CameraPosition.X, quest.CameraPosition.Y);
        MapObject? building = map.MapObjectsController.FindExistingObject(quest.Reward.BuildingInfo.Id);
        return building == null ? Vector2.Zero : Cell.PositionOf(building.Cell.X + quest.CameraPosition.X, building.Cell.Y + quest.CameraPosition.Y);
    }

    /// <summary>Where the reward itself will be.</summary>
    private static Vector2 SpotOf(Map map, PuzzleQuest quest)
    {
        BuildingDescription building = BuildingOf(map, quest);
        MapObject? standing = building.IsUpgrade ? map.MapObjectsController.FindExistingObject(building.Id) : null;
        if (standing != null)
            return standing.Cell.Position + standing.Middle;
        Cell cell = quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Decoration ? quest.ScrollPosition : building.Position;
        return cell == default ? PlaceOf(map, quest) : cell.Position;
    }

    /// <summary>The quest's piece of the chapter's picture flies to the picture's button, which comes for it alone.</summary>
    public IEnumerator<Wait> PuzzleAnimation(Turn turn)
    {
        LguiHud screen = LguiHud.Current!;
        Node picture = screen.m_PuzzleButton.Node;

        // The first piece comes before the player knows the picture.
        picture.Object.SetActive(true);
        screen.ShowPieces(flying: 1);
        yield return turn.Bring(HudPart.Picture);
        bool hasArrived = false;
        FlyingPrize.FlyOverScreen("ui/icon_puzzle", FlyingPrize.Sky, picture, 0, () => hasArrived = true, PieceSize);
        yield return Wait.Until(() => hasArrived, LongestFlight);
        screen.ShowPieces();
        Tween.PunchScale(picture, new(0.25f, 0.25f, 0)).Start();
        yield return Wait.Seconds(LookAtPiece);
        turn.PutAway(HudPart.Picture);
    }
}
