using System.Globalization;
using System.Numerics;
using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Play;

/// <summary>What a script does with the things that stand in the town.</summary>
internal static class TownCommands
{
    private static readonly Tutorials.Tutorial.Type[] LessonsOfSecondChapter =
        [Tutorials.Tutorial.Type.RestoreAllDecoration, Tutorials.Tutorial.Type.NewLocationStart, Tutorials.Tutorial.Type.ToDoList];

    private const float FlightTime = 0.5f, SettleTime = 1, Close = 2.6f;

    /// <summary>
    /// Looks for a thing in the town, flies to it and taps it: thing d_bench, or thing b_cottage 45 57 for the one on a cell.
    /// It is the game's own touch that selects it, so a thing behind a house can't be tapped.
    /// </summary>
    public static string? Tap(Session session, string[] words)
    {
        MapObject thing = Find(Town(session), words);
        Map map = thing.Map;
        map.MapObjectsController.CancelMovingAndSelection();
        map.mapPanZoom.ZoomTo(Close, thing.Cell.Position + thing.Middle, FlightTime);
        session.Run(FlightTime + SettleTime);
        Rect picture = thing.CurrentLevel.Picture.LocalBounds;
        for (float height = 0.3f; height < 0.9f; height += 0.1f)
            foreach (float side in (float[])[0.5f, 0.4f, 0.6f, 0.3f, 0.7f])
            {
                Vector3 place = thing.Node.WorldPosition + new Vector3(picture.X + picture.Width * side, picture.Y + picture.Height * height, 0);
                session.Tap(map.mapPanZoom.mapCamera.ToScreen(place));
                session.Run(Time.Delta);
                if (map.MapObjectsController.SelectedObject == thing)
                    return $"{thing.identifier} of level {thing.CurrentLevel.level} at {thing.Cell.X} {thing.Cell.Y}";
            }
        throw new PlayException($"{thing.identifier} at {thing.Cell.X} {thing.Cell.Y} can't be tapped");
    }

    /// <summary>Shows the town around a cell, with so much of it above and below: look 52 24 4.</summary>
    public static string? Look(Session session, string[] words)
    {
        Town(session).mapPanZoom.ZoomTo(float.Parse(words[2], CultureInfo.InvariantCulture), new Cell(int.Parse(words[0]), int.Parse(words[1])).Position, FlightTime);
        session.Run(FlightTime + SettleTime);
        return null;
    }

    /// <summary>Flies to a district that lies in the dark and taps it: district 100</summary>
    public static string? TapDistrict(Session session, string[] words)
    {
        Map map = Town(session);
        Vector2 place = map.LocationsManager.GetCameraPoint(byte.Parse(words[0])).Position;
        map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, place, FlightTime);
        session.Run(FlightTime + SettleTime);
        session.Tap(map.mapPanZoom.mapCamera.ToScreen(new(place, 0)));
        session.Run(Time.Delta);
        return map.LocationsManager.SelectedLocation != null ? null : throw new PlayException($"district {words[0]} doesn't answer");
    }

    /// <summary>Says what stands on a cell, or fails when it is something else: stands b_cottage 45 57 2.</summary>
    public static string? Expect(Session session, string[] words)
    {
        Cell cell = new(int.Parse(words[1]), int.Parse(words[2]));
        MapObject? thing = Town(session).MapCellsController.GetObject(cell);
        string found = thing == null ? "nothing" : $"{thing.identifier} of level {thing.CurrentLevel.level}", wanted = $"{words[0]} of level {(words.Length > 3 ? words[3] : "1")}";
        return found == wanted ? null : throw new PlayException($"at {words[1]} {words[2]} stands {found}, not {wanted}");
    }

    /// <summary>The next start finds these chapters of the story behind the player, and their houses in the town: chapters loc00 loc01</summary>
    public static string? FinishChapters(Session session, string[] words)
    {
        Map map = Town(session);
        GameQuestsConfig story = GameQuestsSingleton.Instance.QuestsManager.Config;
        Puzzle[] chapters = [.. words.Select(word => story.GetPuzzleById(word) ?? throw new PlayException($"there is no chapter {word}; known are {string.Join(", ", story.Puzzles.Select(static chapter => chapter.ID))}"))];
        GameState player = State.Player;
        player.UsedQuests = new(words.Select(static chapter => KeyValuePair.Create((object)chapter, (object?)"1")));
        Tutorials.Tutorial.CompleteSomeTutorials([.. Enum.GetValues<Tutorials.Tutorial.Type>().Except(LessonsOfSecondChapter)]);
        List<SavedThing> things = [.. SavedThing.AllOf(player.Map)];
        foreach (Puzzle chapter in chapters)
            foreach ((BuildingDescription building, TerritoryDescription territory) in chapter.Quests.Select(static quest => quest.Reward)
                .Where(static reward => reward.Type == PuzzleQuestRewardDescription.RewardType.Building).Select(static reward => (reward.BuildingInfo, reward.Territory))
                .Append((chapter.Reward.BuildingInfo, chapter.Reward.Territory)).Where(static reward => reward.BuildingInfo.Id != ""))
            {
                int standing = things.FindIndex(thing => thing.Identifier == building.Id);
                if (standing < 0)
                {
                    // Trees and rubble go, as they do in the story.
                    IEnumerable<Cell> place = MapObjectsController.FindObject(building.Id)!.CellsAt(building.Position);
                    HashSet<Cell> cleared = [.. map.WithoutHouses(territory with { Cells = [.. territory.Cells, .. place] }).Cells
                        .Select(cell => map.MapCellsController.GetObject(cell)!.Cell)];
                    things.RemoveAll(thing => cleared.Contains(thing.Cell));
                    standing = things.Count;
                    things.Add(new(building.Id, building.Position));
                }
                things[standing] = things[standing] with { Level = building.Level };
            }
        player.Map = new(player.Map) { [SavedThing.Key] = things.ConvertAll<object?>(static thing => thing.ToTable()) };
        session.Keep();
        return null;
    }

    /// <summary>Puts something into the town as a reward would, or raises it to a level: put b_wonderTower 60 35, put b_library 35 40 2</summary>
    public static string? Put(Session session, string[] words)
    {
        MapObject? built = Town(session).BuildReward(words[0], new(int.Parse(words[1]), int.Parse(words[2])), words.Length > 3 ? int.Parse(words[3]) : 1);
        return built == null ? throw new PlayException($"there is no {words[0]}") : $"at {built.Cell.X} {built.Cell.Y}";
    }

    private static Map Town(Session session)
    {
        _ = session.World;
        Map? map = Map.Instance;
        return map != null ? map : throw new PlayException("the town isn't there; it comes some seconds after start");
    }

    private static MapObject Find(Map map, string[] words)
    {
        MapObject? found = map.MapObjectsController.Objects.FirstOrDefault(thing =>
            thing.identifier == words[0] && (words.Length < 3 || thing.Cell == new Cell(int.Parse(words[1]), int.Parse(words[2]))) && thing.LocationId <= map.LocationsManager.CurrentLocationId);
        return found != null ? found : throw new PlayException($"there is no {string.Join(' ', words)} in the open town");
    }
}
