using Game.Cutscenes;
using Quarrowfall.Game.Town;
using Quarrowfall.Game.Ui.Hud;
using Quarrowfall.Game.Ui.Hud.Counters;

namespace Quests;

/// <summary>Hands out what a won quest pays: its stars fly to whoever gave it, and the reward appears in the town.</summary>
public sealed class QuestRewardsManager(GameQuestsManager quests)
{
    /// <summary>Seconds between two stars, and before and after the bubble leaves.</summary>
    private const float StarGap = 0.2f, BubbleLeaves = 0.3f;

    /// <summary>Seconds for a look at the reward before anything else happens.</summary>
    private const float LookAtReward = 1.8f;

    /// <summary>Seconds for which the picture's button stays when it has its new piece.</summary>
    private const float LookAtPiece = 0.5f;

    private const float PieceSize = 130;

    public bool IsStarFly { get; private set; }

    public void FlyStar(PopupQuestTouch questPopup, int starsCount, Action onComplete)
    {
        if (IsStarFly)
            return;
        IsStarFly = true;
        TouchLocker.Lock();
        QuestStarsCounter counter = LguiHud.Current!.m_QuestStars.GetInChildren<QuestStarsCounter>()!;
        int missing = starsCount;
        for (int i = 0; i < starsCount; i++)
            Tween.Delay(i * StarGap, () =>
            {
                counter.GiveOne();
                FlyingPrize.FlyToTown("ui/icon_star", counter.Node, questPopup.PrizeTarget, OnArrived);
            }).Start();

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

    /// <summary>Leads the player to the place of the reward, and lets it appear there.</summary>
    public void TakeReward(Map map, PuzzleQuest quest)
    {
        if (quest.Reward.CollectionItemId != "")
        {
            TakeCollectionItem(map, quest);
            return;
        }
        LguiHud hud = LguiHud.Current!;
        hud.Run(hud.SmoothSwitchAllHUDButtons(false));
        hud.ForceBlockHud = true;
        TouchLocker.Lock();
        map.mapPanZoom.ZoomTo(quest.Reward.PinchZoom, PlaceOf(map, quest), PuzzleQuest.RewardFlightTime);
        Tween.Delay(PuzzleQuest.RewardFlightTime, () =>
        {
            TouchLocker.Unlock();
            if (quest.Reward.BuildingInfo.Id != "")
                CutsceneCaller.Run(map, quest.Reward, () => OnPlaced(map, quest));
            else
                OnPlaced(map, quest);
        }).Start();
    }

    /// <summary>The find and the note that it was given are saved together; showing it can wait for another day.</summary>
    private void TakeCollectionItem(Map map, PuzzleQuest quest)
    {
        new GameCollectionsManager(State.Player).RevealNewCollectionItem(quest.Reward.CollectionItemId);
        State.Player.WasCurrentQuestRewarded = true;
        quests.SaveUsed();
        CutsceneCaller.RunDropCollection(map, quest.Reward.CollectionItemId, () => map.Run(PuzzleAnimation(quest)));
    }

    private static Vector2 PlaceOf(Map map, PuzzleQuest quest)
    {
        if (!quest.IsCameraFollowingBuilding)
            return Cell.PositionOf(quest.CameraPosition.X, quest.CameraPosition.Y);
        MapObject? building = map.MapObjectsController.FindExistingObject(quest.Reward.BuildingInfo.Id);
        return building == null ? Vector2.Zero : Cell.PositionOf(building.Cell.X + quest.CameraPosition.X, building.Cell.Y + quest.CameraPosition.Y);
    }

    /// <summary>The reward and the note that it was given are saved together, so that it can neither be lost nor come twice.</summary>
    private void OnPlaced(Map map, PuzzleQuest quest)
    {
        State.Player.WasCurrentQuestRewarded = true;
        quests.SaveUsed();
        Tween.Delay(LookAtReward, () => map.Run(PuzzleAnimation(quest))).Start();
    }

    /// <summary>The quest's piece of the chapter's picture flies to the picture's button, which comes for it alone.</summary>
    private IEnumerator<Wait> PuzzleAnimation(PuzzleQuest quest)
    {
        if (quest.RewardPuzzlePiece)
        {
            LguiHud hud = LguiHud.Current!;
            SceneObject picture = hud.m_PuzzleButton.Object;
            TouchLocker.Lock();
            try
            {
                yield return Wait.For(hud.SmoothlyRevealHudElement(picture, HudSide.Left));
                bool hasArrived = false;
                FlyingPrize.FlyOverScreen("ui/icon_puzzle", hud.Node, picture.Node, 0, () => hasArrived = true, PieceSize);
                yield return Wait.Until(() => hasArrived);
                Tween.PunchScale(picture, new(0.25f, 0.25f, 0)).Start();
                yield return Wait.Seconds(LookAtPiece);
                hud.Run(hud.SmoothlyHideHudElement(picture, HudSide.Left));
            }
            finally
            {
                TouchLocker.Unlock();
            }
        }
        quests.OnPuzzleQuestRewarded();
    }
}
