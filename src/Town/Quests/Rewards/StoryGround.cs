using Game.Cutscenes;

namespace Quests;

/// <summary>The ground that quests and chapters to come will take: whatever else is put there has to leave again.</summary>
public static class StoryGround
{
    public static HashSet<Cell> Find(Map map, GameQuestsManager story)
    {
        // Older towns lack some of the plan's lanes until the districts open to which they lead.
        IEnumerable<Cell> lanes = TownPlan.First.Streets.SelectMany(static street => street.Cells).Where(cell => map.MapCellsController.GetRoad(cell) == null);
        return [.. story.Config.Puzzles.Where(chapter => !story.IsPuzzleComplete(chapter.ID)).SelectMany(OfChapter), .. lanes];

        IEnumerable<Cell> OfChapter(Puzzle chapter) => chapter.Quests.Where(quest => !story.IsRewarded(quest.ID))
            .SelectMany(quest => OfReward(quest.Reward.BuildingInfo, quest.Reward.Territory)).Concat(OfReward(chapter.Reward.BuildingInfo, chapter.Reward.Territory));

        IEnumerable<Cell> OfReward(BuildingDescription reward, TerritoryDescription territory) =>
        [
            .. CutsceneCaller.BuildingsOf(reward).SelectMany(static building => building.Row.Append(building.Position).SelectMany(place => Under(MapObjectsController.FindObject(building.Id), place))),
            .. territory.Cells,
            .. territory.Moves.SelectMany(move => Under(map.MapCellsController.GetObject(move.Start), move.End)),
            .. territory.Streets.SelectMany(static street => street.Start.To(street.End)),
        ];
    }

    private static IEnumerable<Cell> Under(MapObject? thing, Cell place) => thing == null ? [] : thing.CellsAt(place);
}
