using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Game.Cutscenes;

/// <summary>The one way to the scenes in which the town gets what the player has earned.</summary>
public static class CutsceneCaller
{
    /// <summary>Half the height of the town that is seen around something new, and the seconds of the flight there.</summary>
    private const float FlightZoom = 3, FlightTime = 1;

    /// <summary>The story's own scenes, each with the thing that it is about.</summary>
    private static readonly Dictionary<string, (string Thing, Action<Map, Action> Play)> Scenes = new()
    {
        ["s01"] = (StoryScenes.Sphere, StoryScenes.BuildSphere),
        ["s02"] = (StoryScenes.GreaterSphere, StoryScenes.ReplaceSphere),
        ["s03"] = (StoryScenes.Statue, StoryScenes.RemoveStatueClouds),
        ["s04"] = (StoryScenes.Hill, StoryScenes.WakeHill),
        ["s05"] = (BreakfastScene.Grove, static (map, callback) => map.Run(BreakfastScene.Play(map, callback))),
    };

    /// <summary>What the player gets, or sees, by a reward of this name.</summary>
    public static string ThingOf(string reward) => Scenes.TryGetValue(reward, out (string Thing, Action<Map, Action>) scene) ? scene.Thing : reward;

    /// <param name="callback">Runs as soon as the building stands.</param>
    public static void Run(Map map, PuzzleQuestRewardDescription reward, Action callback) => Run(map, reward.BuildingInfo, reward.Territory, callback);

    /// <inheritdoc cref="Run(Map, PuzzleQuestRewardDescription, Action)"/>
    public static void Run(Map map, BuildingDescription building, TerritoryDescription territory, Action callback) =>
        map.Run(CreateBuildingScene.Play(map, building, territory, callback));

    /// <summary>The same for something that may stand anywhere: it gets a free place in plain sight.</summary>
    /// <param name="around">The place is looked for there.</param>
    public static void RunInSight(Map map, BuildingDescription building, Vector2 around, Action callback)
    {
        Cell cell = map.MapCellsController.FindFreeSpaceAround(around, MapObjectsController.FindObject(building.Id)!);
        RunThere(map, building with { Position = new(cell.X, cell.Y) }, TerritoryDescription.None, callback);
    }

    /// <summary>The same, after the camera has flown to the place.</summary>
    public static void RunThere(Map map, BuildingDescription building, TerritoryDescription territory, Action callback)
    {
        TouchLocker.Lock();
        map.mapPanZoom.ZoomToSee(MapObjectsController.FindObject(building.Id)!.PictureAt(new((int)building.Position.X, (int)building.Position.Y)), FlightZoom, FlightTime);
        Tween.Delay(FlightTime, () =>
        {
            TouchLocker.Unlock();
            Run(map, building, territory, callback);
        }).Start();
    }

    /// <summary>One of the story's own scenes; any other identifier is that of a thing which the town gets.</summary>
    /// <param name="callback">Runs in every case, so that the story goes on.</param>
    public static void RunScene(Map map, string scene, Action callback)
    {
        if (Scenes.TryGetValue(scene, out (string, Action<Map, Action> Play) known))
            known.Play(map, callback);
        else
            StoryScenes.Build(map, scene, callback);
    }

    /// <summary>The airship makes room for a building, or for itself in another place. Nothing can be built where it lay, so that it can land again.</summary>
    /// <param name="callback">Runs as soon as the building stands.</param>
    public static void MoveFlyingShip(Map map, BuildingDescription building, Action callback)
    {
        MapObject? ship = map.MapObjectsController.FindExistingObject("b_flyingShip_balloon");
        Run(map, building, ship == null ? TerritoryDescription.None : new(true, true, [new(ship.Cell.X, ship.Cell.Y)]), callback);
    }

    /// <summary>Drops a scroll with decorations.</summary>
    /// <param name="callback">Runs as soon as the scroll is there to be taken.</param>
    public static void Run(Map map, BuildingDescription decoration, Vector2 cell, Action callback) => DropDecorationScrollScene.Play(map, decoration, cell, callback);

    /// <summary>Drops something for the album.</summary>
    /// <param name="callback">Runs as soon as it is there to be taken.</param>
    public static void Run(Map map, string collectionItemId, Vector2 cell, Action callback) => DropCollectionScrollScene.Drop(map, collectionItemId, cell, callback);

    /// <summary>Frees a district from the darkness.</summary>
    /// <param name="callback">Runs as soon as it is open.</param>
    public static void OpenLocation(Map map, byte locationId, Action callback) => OpenLocationScene.Play(map, locationId, callback);

    /// <summary>Puts another form or look of a thing in its place. The town has it at once, so that a payment can be saved with it.</summary>
    /// <param name="finalCallback">Runs when the player has seen it come.</param>
    public static void Run(Map map, string identifier, MapObject replaced, float delay, Action? finalCallback = null)
    {
        if (map.Replace(replaced, identifier) is { } change)
            map.Run(ReplaceBuildingScene.Play(map, change, delay, finalCallback));
    }

    /// <summary>Makes broken things whole, one after another, each as the first that it can be rebuilt into. The routine ends when the last one stands.</summary>
    public static Routine Restore(Map map, IEnumerable<MapObject> broken)
    {
        List<ObjectChange> changes = [];
        State.Player.SaveTogether(() => changes.AddRange(broken.ToList().Select(thing => map.Replace(thing, thing.possibleUpgrades[0])).OfType<ObjectChange>()));
        return map.Run(ReplaceBuildingScene.PlayAll(map, changes));
    }

    /// <summary>Shows something that was found, and then the album that holds it.</summary>
    /// <param name="callback">Runs when the player is back in the town.</param>
    public static void RunDropCollection(Map map, string collectionItemId, Action callback) => map.Run(DropCollectionScrollScene.Play(collectionItemId, callback));
}
