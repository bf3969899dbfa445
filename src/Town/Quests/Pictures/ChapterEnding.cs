using Game.Cutscenes;
using Quarrowfall.Town.Land.View;

namespace Quests;

/// <summary>How a finished picture leads to what it hides, and what follows the chest: a building for the town, and the chapter's scroll and comics.</summary>
internal static class ChapterEnding
{
    /// <summary>Seconds of the flight to the digging place, and for a look at it.</summary>
    private const float FlightTime = 0.8f, LookTime = 1;

    /// <summary>How near the camera comes, from its nearest to its farthest view.</summary>
    private const float DigZoom = 0.3f;

    /// <summary>Seconds for a look at the new building before the comics covers it.</summary>
    private const float LookAtReward = 2.4f;

    public static IEnumerator<Wait> FlyToChest(Map map, Puzzle chapter)
    {
        MapPanZoom view = map.mapPanZoom;
        view.ZoomTo(float.Lerp(view.pinchMin, view.pinchMax, DigZoom), chapter.DigPosition.Position, FlightTime);
        yield return Wait.Seconds(FlightTime + LookTime);
    }

    public static IEnumerator<Wait> Play(Map map, GameQuestsManager story, Turn turn)
    {
        Puzzle chapter = story.CurrentPuzzle!;
        if (chapter.Reward.HasBuilding && !IsThere(map, chapter.Reward.BuildingInfo))
            yield return map.Run(Build(map, chapter.Reward));

        if (chapter.CutsceneID != "")
            yield return Wait.For(Stage.Current.Show(turn, () => PuzzleCompleteWindow.Show(chapter)));
        story.CompleteRecipe();
    }

    private static IEnumerator<Wait> Build(Map map, PuzzleRewardDescription reward)
    {
        BuildingDescription building = map.WithPlace(reward.BuildingInfo);
        Vector2 place = building.Position == reward.BuildingInfo.Position ? PlaceOf(map, reward) : building.Position.Position;
        map.mapPanZoom.ZoomTo(reward.PinchZoom, place, reward.ZoomTime);
        yield return Wait.Seconds(reward.ZoomTime);
        yield return CutsceneCaller.Run(map, building, map.WithoutHouses(reward.Territory), () => QuestRewardsManager.PayCoins(building, map.MapObjectsController.FindExistingObject(building.Id)));
        yield return Wait.Seconds(LookAtReward);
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
        Cell from = building == null ? default : building.Cell;
        return Cell.PositionOf(from.X + reward.ZoomPosition.X, from.Y + reward.ZoomPosition.Y);
    }
}
