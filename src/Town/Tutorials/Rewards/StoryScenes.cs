using Citizens;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Game.Cutscenes;

/// <summary>
/// What some quests give instead of a building. Each can be played again without harm: a game that ends in the middle of one plays it anew.
/// </summary>
internal static class StoryScenes
{
    public const string Sphere = "b_magicSphere_hill", GreaterSphere = "b_magicSphere", Statue = "b_mysteryStatue", Hill = "b_dragonHill";

    private const float FlightTime = 1, CloudsTime = 3;

    /// <summary>Seconds for which the music dances with the shadows.</summary>
    private const float DanceTime = 24;

    /// <summary>How many come, and the middle of their place.</summary>
    private const int Onlookers = 8;
    private static readonly Vector2 BeforeSphere = new(0, -0.9f);

    /// <summary>The statue is taller than other things.</summary>
    private const float StatueZoom = 0.6f;
    private static readonly Vector2 OverStatue = new(0, 1), BeforeStatue = new(0.9f, -1.1f);

    /// <summary>So much of the sky is seen over her.</summary>
    private const float HillZoom = 3.6f;
    private static readonly Vector2 OverHill = new(0, 1.6f);
    private const int AwakeHill = 2;

    /// <summary>The thing of the town at which a scene is played; null where that is still open.</summary>
    public static MapObject? StageOf(Map map, string scene)
    {
        MapObject? thing = map.MapObjectsController.FindExistingObject(CutsceneCaller.ThingOf(scene));
        return thing == null && CutsceneCaller.ThingOf(scene) == GreaterSphere ? map.MapObjectsController.FindExistingObject(Sphere) : thing;
    }

    /// <summary>A magic sphere appears on its hill. People come to see it, and find that their shadows dance.</summary>
    public static void BuildSphere(Map map, Action callback)
    {
        Add(map, Sphere);
        MapObject? sphere = map.MapObjectsController.FindExistingObject(Sphere);
        if (sphere != null)
        {
            // They stand between the sphere and the player.
            map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, sphere.Cell.Position, FlightTime);
            Crowd.Gather(map, sphere.Cell.Position + BeforeSphere, Onlookers);
            SoundController.SwitchSoundEnvironmentToDance(isDancing: true);
            Tween.Delay(DanceTime, static () => SoundController.SwitchSoundEnvironmentToDance(isDancing: false)).Target(map).Start();
        }
        Tween.Delay(FlightTime, callback).Target(map).Start();
    }

    /// <summary>The sphere grows, and the scientist becomes what he has always wanted to discover.</summary>
    public static void ReplaceSphere(Map map, Action callback)
    {
        if (StageOf(map, "s02") == null)
            Add(map, Sphere);
        map.Run(MosslingScene.Play(map, StageOf(map, "s02")!, GreaterSphere, callback));
    }

    /// <summary>The great statue shows its face.</summary>
    public static void RemoveStatueClouds(Map map, Action callback)
    {
        BecomeCreature(map);
        MapObject? statue = map.MapObjectsController.FindExistingObject(Statue);
        if (statue == null)
        {
            callback();
            return;
        }
        map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin + StatueZoom, statue.Cell.Position + statue.Middle + OverStatue, FlightTime);
        Tween.Delay(FlightTime, () =>
        {
            Sound.Play("building_goddessMain_select");
            Sound.Play("CreateSun");
            statue.Object.Get<CrystalStatue>()!.RemoveClouds();
            Crowd.Gather(map, statue.Cell.Position + BeforeStatue, Onlookers, MinionDirection.North);
        }).Target(map).Start();
        Tween.Delay(CloudsTime, callback).Target(map).Start();
    }

    /// <summary>The night ends. The last star is the morning star, and by its light the hill that snores opens her eyes.</summary>
    public static void WakeHill(Map map, Action callback)
    {
        MapObject? hill = map.MapObjectsController.FindExistingObject(Hill);
        if (hill != null)
            map.mapPanZoom.ZoomTo(HillZoom, hill.Cell.Position + hill.Middle + OverHill, FlightTime);
        Tween.Delay(map.Object.GetInChildren<Night>()!.Break(), () => State.Player.SaveTogether(() =>
        {
            if (hill != null)
                map.BuildReward(Hill, hill.Cell, AwakeHill);
            callback();
        })).Target(map).Start();
    }

    /// <summary>Anything else that the town gets.</summary>
    public static void Build(Map map, string identifier, Action callback)
    {
        // It can come more than once, so it is saved with what the caller notes about it.
        State.Player.SaveTogether(() =>
        {
            map.AddObject(identifier);
            callback();
        });
        LookAt(map, identifier, static () => { });
    }

    private static void Add(Map map, string identifier)
    {
        MapObject? template = MapObjectsController.FindObject(identifier);
        if (template != null && map.MapObjectsController.FindExistingObject(identifier) == null)
            State.Player.SaveTogether(() => map.BuildReward(identifier, PlaceInView(map, template), level: 1));
    }

    /// <summary>Right before the player's eyes, if there is room; the story has made some.</summary>
    private static Cell PlaceInView(Map map, MapObject template)
    {
        Cell middle = Cell.At(map.mapPanZoom.Position), place = middle.Plus(-template.columns / 2, -template.rows / 2);
        return map.MapCellsController.CanPlaceBuildInCell(place, template) ? place : map.MapCellsController.FindFreeSpaceAroundCameraViewCenter(template);
    }

    private static void LookAt(Map map, string identifier, Action callback)
    {
        MapObject? thing = map.MapObjectsController.FindExistingObject(identifier);
        if (thing != null)
            map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, thing.Cell.Position + thing.Middle, FlightTime);
        Tween.Delay(FlightTime, callback).Target(map).Start();
    }

    private static void BecomeCreature(Map map) => map.Get<SpecialCitizensController>()!.Citizens.SwitchCreature(true);
}
