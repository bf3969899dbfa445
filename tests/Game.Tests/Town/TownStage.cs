/*
 * Holds a running game with its town open and offers tests the gestures and map changes they need.
 * Input is queued and takes effect as frames are stepped, so Drag and Tap step the host between
 * their events.
 */
using System.Numerics;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Game.Foundation.Storage;
using Quarrowfall.Game.Tests.Foundation;
using Quarrowfall.Game.Town;

namespace Quarrowfall.Game.Tests.Town;

/// <summary>The game, started and open on the town; the story has said what it had to say.</summary>
public sealed class TownStage : IDisposable
{
    private readonly DataFolder folder = new();
    private readonly HeadlessHost host;

    public TownStage()
    {
        // Settings are static and would otherwise carry over from an earlier test into this host.
        Prefs.Reset();
        host = new(folder.Path);
        OpenTown.Start(host);
    }

    public static Map Place => Map.Instance!;
    public static MapPanZoom View => Place.mapPanZoom;

    public void Run(double seconds) => host.Run(seconds);

    /// <summary>Leaves for a level and comes back, perhaps to another town.</summary>
    public static void ComeBack(List<object?>? objects = null)
    {
        // The records are exchanged while the map is inactive, and switching it on again builds
        // the town from them. Without a list the player's map stays as it is.
        global::Game.Main.Instance.map.SetActive(false);
        if (objects is not null)
            State.Player.Map = new() { ["objects"] = objects, ["gardens"] = "kept" };
        global::Game.Main.Instance.map.SetActive(true);
    }

    public static Table Record(string identifier, int x, int y, int level = 1) => new() { ["identifier"] = identifier, ["x"] = x, ["y"] = y, ["level"] = level };

    /// <summary>A place of the town in pixels.</summary>
    public static Vector2 OnScreen(Vector2 place) => View.mapCamera.ToScreen(new(place, 0));

    public void Drag(Vector2 from, Vector2 by, int finger = 0)
    {
        Input.Queue.TouchDown(finger, from);
        // Moves in tenths of the way, one for each frame: a drag by 100 pixels passes 10, 20 and
        // so on, and reaches 100 before the finger is lifted.
        for (int i = 1; i <= 10; i++)
        {
            host.Step();
            Input.Queue.TouchMove(finger, from + by * i / 10);
        }
        host.Step();
        Input.Queue.TouchUp(finger, from + by);
        host.Step();
    }

    public void Tap(Vector2 place)
    {
        Input.Queue.TouchDown(0, place);
        // Puts pressing and lifting into different frames.
        host.Step();
        Input.Queue.TouchUp(0, place);
        host.Step();
    }

    public void Dispose()
    {
        Neighbours.Reset();
        host.Dispose();
        folder.Dispose();
    }
}
