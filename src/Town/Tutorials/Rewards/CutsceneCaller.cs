using Quarrowfall.Town.Land;
using Quests;

namespace Game.Cutscenes;

/// <summary>The one way to the scenes in which the town gets what the player has earned.</summary>
public static class CutsceneCaller
{
    /// <param name="callback">Runs as soon as the building stands.</param>
    public static void Run(Map map, PuzzleQuestRewardDescription reward, Action callback) => Run(map, reward.BuildingInfo, reward.Territory, callback);

    /// <inheritdoc cref="Run(Map, PuzzleQuestRewardDescription, Action)"/>
    public static void Run(Map map, BuildingDescription building, TerritoryDescription territory, Action callback) =>
        map.Run(CreateBuildingScene.Play(map, building, territory, callback));

    /// <summary>Drops a scroll with decorations.</summary>
    /// <param name="callback">Runs as soon as the scroll is there to be taken.</param>
    public static void Run(Map map, BuildingDescription decoration, Vector2 cell, Action callback) => DropDecorationScrollScene.Play(map, decoration, cell, callback);

    /// <summary>Frees a district from the darkness.</summary>
    /// <param name="callback">Runs as soon as it is open.</param>
    public static void OpenLocation(Map map, byte locationId, Action callback) => OpenLocationScene.Play(map, locationId, callback);

    /// <summary>Shows something that was found, and then the album that holds it.</summary>
    /// <param name="callback">Runs when the player is back in the town.</param>
    public static void RunDropCollection(Map map, string collectionItemId, Action callback) => map.Run(DropCollectionScrollScene.Play(collectionItemId, callback));
}
