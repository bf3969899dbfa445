using Citizens;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Ground;
using Quarrowfall.Town.Land.Prizes;

namespace Game.Cutscenes;

/// <summary>
/// The one way to the scenes in which the town gets what the player has earned. Whoever yields the answer goes on when the player has seen it,
/// and may be sure that it was given.
/// </summary>
public static class CutsceneCaller
{
    /// <summary>Half the height of the town that is seen around something new, and the seconds of the flight there.</summary>
    private const float FlightZoom = 3, FlightTime = 1;

    /// <summary>From where scrolls and finds fall into the town.</summary>
    private const float DropHeight = 2;

    /// <summary>The story's own scenes.</summary>
    private static readonly Dictionary<string, StoryScene> Scenes = new()
    {
        ["s01"] = new SphereScene(),
        ["s02"] = new MosslingScene(),
        ["s03"] = new StatueScene(),
        ["s04"] = new MorningScene(),
        ["s05"] = new BreakfastScene(),
        ["s06"] = new NightScene(),
        ["s07"] = new TestFlightScene(),
    };

    /// <summary>What the player gets, or sees, by a reward of this name.</summary>
    public static string ThingOf(string reward) => Scenes.TryGetValue(reward, out StoryScene? scene) ? scene.Thing : reward;

    /// <summary>The term for the name of what the player gets by a reward.</summary>
    public static string NameTermOf(string reward) => Scenes.TryGetValue(reward, out StoryScene? scene) ? scene.NameTerm : $"obj_{reward}_name";

    /// <summary>What the town gets by a reward in places that are known before.</summary>
    public static IReadOnlyList<BuildingDescription> BuildingsOf(BuildingDescription reward) => Scenes.TryGetValue(reward.Id, out StoryScene? scene) ? scene.Buildings : [reward];

    /// <summary>The player sees only later what the town has got by a reward.</summary>
    public static bool IsSeenLater(string reward) => Scenes.TryGetValue(reward, out StoryScene? scene) && scene.IsSeenLater;

    /// <summary>The thing of the town at which a scene is played; null where that is still open.</summary>
    public static MapObject? StageOf(Map map, string scene) => Scenes.TryGetValue(scene, out StoryScene? known) ? known.StageIn(map) : map.MapObjectsController.FindExistingObject(scene);

    /// <param name="note">Saved with the building.</param>
    public static Routine Run(Map map, BuildingDescription building, TerritoryDescription territory, Action note)
    {
        BuildingSite site = new(map, building, territory);
        return Give(map, site.Build, note, gift => building.IsQuiet && site.Old != null ? FirstEyeScene.Play(map, site, gift) : CreateBuildingScene.Play(site, gift));
    }

    /// <summary>Gives a building after the camera has flown to its place. What may stand anywhere gets a free one in plain sight.</summary>
    public static Routine RunInSight(Map map, BuildingDescription building, TerritoryDescription territory, Action note)
    {
        MapObject template = MapObjectsController.FindObject(building.Id)!;
        Cell place = building.HasPlace ? building.Position : map.MapCellsController.FindFreeSpaceAroundCameraViewCenter(template);
        return map.Run(FlyAndBuild());

        IEnumerator<Wait> FlyAndBuild()
        {
            using IDisposable hold = TouchLocker.Hold();
            map.mapPanZoom.ZoomToSee(template.PictureAt(place), FlightZoom, FlightTime);
            yield return Wait.Seconds(FlightTime);
            yield return Run(map, building with { Position = place }, territory, note);
        }
    }

    /// <summary>One of the story's own scenes; any other identifier is that of a thing which the town gets.</summary>
    /// <param name="note">Saved with what the scene gives.</param>
    public static Routine RunScene(Map map, string scene, Action note) =>
        Give(map, () => GiveUnseen(map, scene), note, gift => Scenes.TryGetValue(scene, out StoryScene? known) ? known.Play(map, gift) : LookAt(map, gift));

    /// <summary>What the town gets by a scene, without it.</summary>
    public static MapObject? GiveUnseen(Map map, string scene) => Scenes.TryGetValue(scene, out StoryScene? known) ? known.Give(map) : map.AddObject(scene);

    /// <summary>An earned building, without the scene in which it comes.</summary>
    public static void BuildUnseen(Map map, BuildingDescription building, TerritoryDescription territory)
    {
        if (building.Id != "")
            new BuildingSite(map, building with { IsQuiet = true }, map.WithoutHouses(territory)).Build();
    }

    /// <summary>Frees a district from the darkness.</summary>
    /// <param name="note">Saved with it.</param>
    public static Routine OpenLocation(Map map, byte locationId, Action note)
    {
        return Give(map, Open, note, static gift => GiveAtOnce(gift));

        MapObject? Open()
        {
            Sound.Play("night_rises");
            map.LocationsManager.OpenLocation(locationId);
            Tween.Delay(Darkness.OpeningTime, static () => Sound.Play("salute_new")).Target(map).Start();
            return null;
        }
    }

    /// <summary>For what comes without anything new in the town.</summary>
    public static Routine GiveNothing(Map map, Action note) => Give(map, static () => null, note, static gift => GiveAtOnce(gift));

    /// <summary>The airship makes room for a building, or for itself in another place. Nothing can be built where it lay, so that it can land again.</summary>
    /// <param name="note">Saved with the building.</param>
    public static Routine MoveFlyingShip(Map map, BuildingDescription building, Action note)
    {
        MapObject? ship = map.MapObjectsController.FindExistingObject("b_flyingShip_balloon");
        return Run(map, building, ship == null ? TerritoryDescription.None : new(true, true, [ship.Cell]), note);
    }

    /// <summary>Drops a scroll with decorations into the town; the player takes it when he likes.</summary>
    /// <param name="ground">Where it comes to rest.</param>
    public static ScrollReward DropDecorations(Map map, BuildingDescription decoration, Vector2 ground)
    {
        ScrollReward scroll = Drop<ScrollReward>(map, ground, "scrollreward");
        scroll.SetDecorations(decoration.Id, decoration.Count);
        return scroll;
    }

    /// <summary>Drops a find for the album into the town; the player takes it when he likes.</summary>
    public static void DropFind(Map map, string collectionItemId, Cell cell) => Drop<CollectionReward>(map, Crowd.FindOpenGround(map, cell.Position), "collectionreward").SetItem(collectionItemId);

    /// <summary>Puts another form or look of a thing in its place. The town has it at once, so that a payment can be saved with it.</summary>
    public static void Run(Map map, string identifier, MapObject replaced, float delay)
    {
        if (map.Replace(replaced, identifier) is { } change)
            map.Run(ReplaceBuildingScene.Play(map, change, delay));
    }

    /// <summary>Makes broken things whole, one after another, each as the first that it can be rebuilt into.</summary>
    public static Routine Restore(Map map, IEnumerable<MapObject> broken)
    {
        List<ObjectChange> changes = [];
        State.Player.SaveTogether(() => changes.AddRange(broken.ToList().Select(thing => map.Replace(thing, thing.possibleUpgrades[0])).OfType<ObjectChange>()));
        return map.Run(ReplaceBuildingScene.PlayAll(map, changes));
    }

    private static Routine Give(Map map, Func<MapObject?> give, Action note, Func<Gift, IEnumerator<Wait>> scene)
    {
        Gift gift = new(() =>
        {
            MapObject? built = give();
            note();
            return built;
        });
        return map.Run(Play());

        // The scene is a routine of its own: when it breaks off, this one goes on. Meanwhile the player can only watch.
        IEnumerator<Wait> Play()
        {
            using IDisposable hold = TouchLocker.Hold();
            yield return map.Run(scene(gift));
            gift.Give();
        }
    }

    private static IEnumerator<Wait> GiveAtOnce(Gift gift)
    {
        gift.Give();
        yield break;
    }

    private static IEnumerator<Wait> LookAt(Map map, Gift gift)
    {
        gift.Give();
        if (gift.Built != null)
            map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, gift.Built.Cell.Position + gift.Built.Middle, FlightTime);
        yield return Wait.Seconds(FlightTime);
    }

    private static T Drop<T>(Map map, Vector2 ground, string template) where T : Prize => map.Prizes.CreatePrize<T>(ground + new Vector2(0, DropHeight), ground, template);
}
