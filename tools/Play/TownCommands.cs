using System.Numerics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Play;

/// <summary>What a script does with the things that stand in the town.</summary>
internal static class TownCommands
{
    private const float FlightTime = 0.5f, SettleTime = 1, Close = 2.6f;

    /// <summary>
    /// Looks for a thing in the town, flies to it and taps it: thing d_bench, or thing b_cottage 45 57 for the one on a cell.
    /// It is the game's own touch that selects it, so a thing behind a house can't be tapped.
    /// </summary>
    public static string? Tap(Session session, string[] words)
    {
        MapObject thing = Find(words);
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

    /// <summary>Says what stands on a cell, or fails when it is something else: stands b_cottage 45 57 2.</summary>
    public static string? Expect(Session session, string[] words)
    {
        _ = session.World;
        Cell cell = new(int.Parse(words[1]), int.Parse(words[2]));
        MapObject? thing = Map.Instance!.MapCellsController.GetObject(cell);
        string found = thing == null ? "nothing" : $"{thing.identifier} of level {thing.CurrentLevel.level}", wanted = $"{words[0]} of level {(words.Length > 3 ? words[3] : "1")}";
        return found == wanted ? null : throw new PlayException($"at {words[1]} {words[2]} stands {found}, not {wanted}");
    }

    private static MapObject Find(string[] words)
    {
        Map map = Map.Instance ?? throw new PlayException("the town isn't there");
        MapObject? found = map.MapObjectsController.Objects.FirstOrDefault(thing =>
            thing.identifier == words[0] && (words.Length < 3 || thing.Cell == new Cell(int.Parse(words[1]), int.Parse(words[2]))) && thing.LocationId <= map.LocationsManager.CurrentLocationId);
        return found != null ? found : throw new PlayException($"there is no {string.Join(' ', words)} in the open town");
    }
}
