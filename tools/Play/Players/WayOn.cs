using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.DevTools;
using Quarrowfall.Town.Stages;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Play.Players;

/// <summary>Finds what leads on, wherever the player is, and touches it. Only boards are won without being played.</summary>
internal static class WayOn
{
    /// <summary>What leads on in a window, the first that there is.</summary>
    private static readonly string[] Buttons = ["take", "assemble", "continue", "next", "confirm", "read", "on", "dig", "add", "play", "buy", "right", "middle", "done", "close", "give_up"];

    /// <summary>Buttons of windows that only somebody presses who can't get enough of the board.</summary>
    private static readonly string[] Keen = ["next", "add", "buy"];

    /// <summary>What leads on in the town, the first that there is. The picture is wanted only where its button stands alone.</summary>
    private static readonly string[] InTown = ["yes", "home", "play", "puzzle"];

    private static WindowAnimationController? TopWindow =>
        DialogsManager.WindowsLgui.Node.Children.Select(static child => child.Object.Get<WindowAnimationController>()).LastOrDefault(static window => window != null && window.IsActiveWindow);

    /// <summary>One step; nothing when there is nothing to do but to wait.</summary>
    /// <param name="isKeen">Goes from a won level straight into the next one, and pays for more turns.</param>
    public static void Take(Session session, bool isKeen = false)
    {
        if (Stage.Current.IsSpeaking || Tutorial.WaitsForTap)
            session.Tap(Screen.Size / 2);
        else if (TopWindow is var window && window != null)
            session.Tap(In(session, window, isKeen));
        else if (GameController.IsActiceMatchGame)
            ConsoleCommands.All.First(static command => command.Name == "Task End").Run!();
        else if (InTown.Select(session.Find).FirstOrDefault(found => found is not null && session.IsInSight(found)) is { } button)
            session.Tap(session.PlaceOf(button));
    }

    /// <summary>Where a window is touched to go on. Those without a button for that go with a touch beside them.</summary>
    public static Vector2 In(Session session, WindowAnimationController window, bool isKeen)
    {
        Button[] buttons = [.. window.Object.GetAllInChildren<Button>(false).Where(button => button is { Enabled: true, Interactable: true } && (isKeen || !Keen.Contains(button.Object.Name)))];
        return Buttons.Select(name => Array.FindLast(buttons, button => button.Object.Name == name)).FirstOrDefault(static found => found is not null) is { } way
            ? session.PlaceOf(way.Object) : new(Screen.Width / 2, Screen.Height * 0.05f);
    }
}
