using Game.Cutscenes;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Quests;

/// <summary>What follows the chest of a finished picture: a building for the town, and the chapter's scroll and comics.</summary>
internal static class ChapterEnding
{
    /// <summary>Seconds for a look at the new building before the comics covers it.</summary>
    private const float LookAtReward = 2.4f;

    public static void GoOn(Map map, GameQuestsManager quests)
    {
        if (quests.CurrentPuzzle is not { } chapter)
            return;
        PuzzleRewardDescription reward = chapter.Reward;
        if (!reward.HasBuilding || IsThere(map, reward.BuildingInfo))
        {
            ShowComics(chapter);
            return;
        }
        BuildingDescription building = reward.BuildingInfo.IsUpgrade ? reward.BuildingInfo : map.WithPlace(reward.BuildingInfo);
        Vector2 place = building.Position == reward.BuildingInfo.Position ? PlaceOf(map, reward) : Cell.PositionOf(building.Position.X, building.Position.Y);
        GameScreen.Current.Hide();
        GameScreen.Current.IsHeld = true;
        TouchLocker.Lock();
        map.mapPanZoom.ZoomTo(reward.PinchZoom, place, reward.ZoomTime);
        Tween.Delay(reward.ZoomTime, () =>
        {
            TouchLocker.Unlock();
            CutsceneCaller.Run(map, building, map.WithoutHouses(reward.Territory), () =>
            {
                quests.SaveUsed();
                Tween.Delay(LookAtReward, () => ShowComics(chapter)).Start();
            });
        }).Start();
    }

    /// <summary>The game may have ended after the building was placed.</summary>
    private static bool IsThere(Map map, BuildingDescription building)
    {
        MapObject? standing = map.MapObjectsController.FindExistingObject(building.Id);
        return standing != null && (!building.IsUpgrade || standing.CurrentLevel.level >= building.Level);
    }

    private static Vector2 PlaceOf(Map map, PuzzleRewardDescription reward)
    {
        MapObject? building = reward.IsCameraFollowingBuilding ? map.MapObjectsController.FindExistingObject(reward.BuildingInfo.Id) : null;
        Vector2 from = building == null ? Vector2.Zero : new(building.Cell.X, building.Cell.Y);
        return Cell.PositionOf(from.X + reward.ZoomPosition.X, from.Y + reward.ZoomPosition.Y);
    }

    private static void ShowComics(Puzzle chapter)
    {
        if (chapter.CutsceneID != "")
            PuzzleCompleteWindow.Show(chapter);
        else
            ComicsWindowLGUI.FinishReading();
    }
}
