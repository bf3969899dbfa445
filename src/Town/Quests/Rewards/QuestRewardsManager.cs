using Game.Cutscenes;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Hud.Counters;

namespace Quests;

/// <summary>Hands out what a won quest pays: its stars fly to whoever gave it, and the reward appears in the town.</summary>
public sealed class QuestRewardsManager(GameQuestsManager quests)
{
    /// <summary>Seconds between two stars, and before and after the bubble leaves.</summary>
    private const float StarGap = 0.2f, BubbleLeaves = 0.3f;

    /// <summary>Seconds for which the picture's button stays when it has its new piece.</summary>
    private const float LookAtPiece = 0.5f;

    /// <summary>The piece may be taken from the screen on its way; the story goes on all the same.</summary>
    private const float LongestFlight = 3;

    private const float PieceSize = 130;

    private const int MostFlyingCoins = 8;

    public bool IsStarFly { get; private set; }

    public void FlyStar(PopupQuestTouch questPopup, int starsCount, Action onComplete)
    {
        if (IsStarFly)
            return;
        IsStarFly = true;
        TouchLocker.Lock();
        QuestStarsCounter counter = GameScreen.Current.PlaceOf(HudPart.Stars)!.Object.GetInChildren<QuestStarsCounter>()!;
        quests.QuestFinished += OnPaid;
        int missing = starsCount;

        // The reward may need a place in plain sight.
        Map.Instance!.Run(Map.Instance.Sight.GetReady());
        for (int i = 0; i < starsCount; i++)
            Tween.Delay(i * StarGap, () =>
            {
                counter.GiveOne();
                FlyingPrize.FlyToTown("ui/icon_star", counter.Node, questPopup.PrizeTarget, OnArrived);
            }).Start();

        void OnPaid(PuzzleQuest quest)
        {
            quests.QuestFinished -= OnPaid;
            counter.ForgetGiven();
        }

        void OnArrived()
        {
            questPopup.AnimateClick(withSound: false);
            if (--missing > 0)
                return;
            Tween.Delay(StarGap, questPopup.AnimateDisappear).Start();
            Tween.Delay(StarGap + BubbleLeaves, () =>
            {
                IsStarFly = false;
                TouchLocker.Unlock();
                onComplete();
            }).Start();
        }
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

    /// <summary>Leads the player to the place of the reward, and lets it appear there.</summary>
    public void TakeReward(Map map, PuzzleQuest quest)
    {
        if (quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Collection)
        {
            OnPlaced(map, quest);
            return;
        }
        LguiHud.StopMapInteractions();
        GameScreen.Current.Hide();
        GameScreen.Current.IsHeld = true;
        map.mapPanZoom.ZoomTo(quest.Reward.PinchZoom, PlaceOf(map, quest), PuzzleQuest.RewardFlightTime);
        QuestRewardWindow.Show(quest, SpotOf(map, quest), () => PlaceReward(map, quest, () => OnPlaced(map, quest)));
    }

    private static void PlaceReward(Map map, PuzzleQuest quest, Action placed)
    {
        switch (quest.Reward)
        {
            case { Type: PuzzleQuestRewardDescription.RewardType.Building, BuildingInfo.Id: not "" }:
                BuildingDescription building = BuildingOf(map, quest);
                CutsceneCaller.Run(map, building, map.WithoutHouses(quest.Reward.Territory), building.DropScroll ? () => CutsceneCaller.Run(map, building, quest.ScrollPosition, placed) : placed);
                break;
            case { Type: PuzzleQuestRewardDescription.RewardType.Decoration } reward:
                CutsceneCaller.Run(map, reward.BuildingInfo, quest.ScrollPosition, placed);
                break;
            case { Type: PuzzleQuestRewardDescription.RewardType.Location } reward:
                CutsceneCaller.OpenLocation(map, (byte)reward.Location, placed);
                break;
            case { Type: PuzzleQuestRewardDescription.RewardType.Custom } reward:
                CutsceneCaller.RunScene(map, reward.BuildingInfo.Id, placed);
                break;
            default:
                placed();
                break;
        }
    }

    /// <summary>What the quest builds. Something new without a place of its own gets free ground in plain sight, beside whoever gave the quest.</summary>
    private static BuildingDescription BuildingOf(Map map, PuzzleQuest quest)
    {
        BuildingDescription building = quest.Reward.BuildingInfo;
        if (quest.Reward.Type != PuzzleQuestRewardDescription.RewardType.Building || building.IsUpgrade)
            return building;
        if (building.Position != Vector2.Zero)
            return map.WithPlace(building);
        MapObject? template = MapObjectsController.FindObject(building.Id), giver = map.MapObjectsController.FindExistingObject(quest.InitBuilding);
        if (template == null || giver == null)
            return building;
        Cell cell = map.MapCellsController.FindFreeSpaceAround(giver.Cell.Position + giver.Middle, template);
        return building with { Position = new(cell.X, cell.Y) };
    }

    /// <summary>Where the camera goes.</summary>
    private static Vector2 PlaceOf(Map map, PuzzleQuest quest)
    {
        MapObject? stage = quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Custom ? StoryScenes.StageOf(map, quest.Reward.BuildingInfo.Id) : null;
        if (stage != null)
            return stage.Cell.Position + stage.Middle;
        if (BuildingOf(map, quest) is var own && own.Position != quest.Reward.BuildingInfo.Position)
            return Cell.PositionOf(own.Position.X, own.Position.Y);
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
        Vector2 cell = quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Decoration ? quest.ScrollPosition : building.Position;
        return cell == Vector2.Zero ? PlaceOf(map, quest) : Cell.PositionOf(cell.X, cell.Y);
    }

    /// <summary>
    /// The reward, what was found with it and the note that it was given are saved together, so that nothing can be lost or come twice.
    /// Showing the find can wait for another day.
    /// </summary>
    private void OnPlaced(Map map, PuzzleQuest quest)
    {
        string find = quest.Reward.CollectionItemId;
        State.Player.SaveTogether(() =>
        {
            new GameCollectionsManager(State.Player).RevealNewCollectionItem(find);
            State.Player.WasCurrentQuestRewarded = true;
            quests.SaveUsed();
            if (quest.Reward.Type != PuzzleQuestRewardDescription.RewardType.Building)
                GiveCoins(map, quest);
        });

        // A find lies nowhere in the town, so there is nothing else to look at.
        Tween.Delay(quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Collection ? 0 : quest.Reward.LookTime, () =>
        {
            if (find == "")
                map.Run(PuzzleAnimation(quest));
            else
                CutsceneCaller.RunDropCollection(map, find, () => map.Run(PuzzleAnimation(quest)));
        }).Start();
    }

    /// <summary>A new building pays the quest's coins itself; where none comes, they fly from the place of the reward.</summary>
    private static void GiveCoins(Map map, PuzzleQuest quest)
    {
        int coins = quest.Reward.BuildingInfo.PremiumCoinsCount;
        if (coins <= 0)
            return;
        State.Player.PremiumCurrency += coins;
        FlyingPrize.Fly("ui/icon_coin", new(SpotOf(map, quest), 0), GameScreen.Current.PlaceOf(nameof(RewardName.coin))!, Math.Min(coins, MostFlyingCoins));
        GameScreen.Current.ShowCounters();
    }

    /// <summary>The quest's piece of the chapter's picture flies to the picture's button, which comes for it alone.</summary>
    private IEnumerator<Wait> PuzzleAnimation(PuzzleQuest quest)
    {
        if (quest.RewardPuzzlePiece)
        {
            Node picture = GameScreen.Current.PlaceOf(HudPart.Picture)!;

            // The first piece comes before the player knows the picture.
            picture.Object.SetActive(true);
            TouchLocker.Lock();
            try
            {
                yield return GameScreen.Current.Slide(HudPart.Picture, isShown: true);
                bool hasArrived = false;
                FlyingPrize.FlyOverScreen("ui/icon_puzzle", FlyingPrize.Sky, picture, 0, () => hasArrived = true, PieceSize);
                yield return Wait.Until(() => hasArrived, LongestFlight);
                Tween.PunchScale(picture, new(0.25f, 0.25f, 0)).Start();
                yield return Wait.Seconds(LookAtPiece);
                GameScreen.Current.Slide(HudPart.Picture, isShown: false);
            }
            finally
            {
                TouchLocker.Unlock();
            }
        }
        quests.OnPuzzleQuestRewarded();
    }
}
