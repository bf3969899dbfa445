using System.Numerics;
using Game;
using Game.Debugging;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.View;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Town.Tests;

/// <summary>For tests that begin in the open town; the story has said what it had to say.</summary>
public abstract class PlayedTown : PlayedGame
{
    protected PlayedTown() => OpenTown.WaitFor(Host);

    protected static Map Place => Map.Instance!;
    protected static MapPanZoom View => Place.mapPanZoom;

    /// <summary>Leaves for a level and comes back, perhaps to another town.</summary>
    protected static void ComeBack(List<object?>? objects = null)
    {
        Main.Instance.map.SetActive(false);
        if (objects is not null)
            State.Player.Map = new() { ["objects"] = objects, ["gardens"] = "kept" };
        Main.Instance.map.SetActive(true);
        LguiHud.Current!.Activate();
    }

    protected static Table Record(string identifier, int x, int y, int level = 1) => new SavedThing(identifier, new(x, y), level).ToTable();

    protected static CustomDebug? Tools => CustomDebug.Current;

    /// <summary>Opens the developer console and runs a command, or one of its choices.</summary>
    protected void Choose(params string[] commands)
    {
        CustomDebug.CreateConsole();
        Host.Step();
        Tools!.Console.ToggleConsole();
        foreach (string command in commands)
        {
            Host.Step();
            Tools.Object.Find($"background/list/commands/{command}")!.Get<Button>()!.Press();
        }
        Host.Run(1);
    }

    /// <summary>A place of the town in pixels.</summary>
    protected static Vector2 OnScreen(Vector2 place) => View.mapCamera.ToScreen(new(place, 0));

    protected void Drag(Vector2 from, Vector2 by)
    {
        Input.Queue.TouchDown(0, from);
        for (int i = 1; i <= 10; i++)
        {
            Host.Step();
            Input.Queue.TouchMove(0, from + by * i / 10);
        }
        Host.Step();
        Input.Queue.TouchUp(0, from + by);
        Host.Step();
    }
}
