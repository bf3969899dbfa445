using System.Numerics;
using Game;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Play.Players;
using Quarrowfall.Town.DevTools;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Stages;

namespace Quarrowfall.Play.Crawling;

/// <summary>Finds all that a player can do at the moment, wherever he is.</summary>
internal sealed class Ways(Session session)
{
    /// <summary>Seconds for which the game is minimised.</summary>
    private const double Absence = 30;

    private static bool IsBoardAtRest =>
        GameController.IsActiceMatchGame && GameControllerBase.GameFieldController.IsLevelLoaded && !MatchLogic.Instance.IsActive && !DialogsManager.IsAnyWindowActive();

    public IEnumerable<Way> Find()
    {
        yield return new("Escape", () => session.Press(Key.Escape));
        yield return new("minimise", Minimise);
        foreach (Way tap in FindTaps())
            yield return tap;
        if (IsBoardAtRest)
        {
            yield return new("make a move", () => session.Do(static () => MachinePlayer.ByHint.Choose()?.Make()));
            yield return new("win", () => session.Do(ConsoleCommands.All.First(static command => command.Name == "Task End").Run!));
        }
        else if (Stage.Current.IsOpen && Stage.Current.IsFree && !State.Current.IsAlien)
        {
            yield return new("visit", () => RandomHand.Visit(session, ["friend"]));
        }
    }

    /// <summary>Whatever hears a tap on its middle, and nothing that lies below something else.</summary>
    private IEnumerable<Way> FindTaps()
    {
        TouchTargets targets = session.World.Part<TouchTargets>();
        foreach (Component touched in session.World.FindAll<IPointerClick>().OfType<Component>().Where(static touched => touched is not CellView))
        {
            Vector2 place = MiddleOf(touched);
            SceneObject? hit = targets.Find(place, isFirst: true, out _);
            if (hit != null && place / Screen.Size is { X: > 0 and < 1, Y: > 0 and < 1 } && ReferenceEquals(hit.GetInParents<IPointerClick>(), touched))
                yield return new(NameOf(touched), () => session.Tap(place));
        }
    }

    private Vector2 MiddleOf(Component touched) => touched.Get<MapObject>() is { } thing
        ? thing.Map.mapPanZoom.mapCamera.ToScreen(thing.Node.WorldPosition + new Vector3(thing.Middle, 0)) : session.PlaceOf(touched.Object);

    private static string NameOf(Component touched)
    {
        // In the town there are many of each kind.
        if (touched.Node.Rect is null)
            return touched.GetType().Name;
        string name = touched.Name;
        for (Node? at = touched.Node; at is not null; at = at.Parent)
        {
            if (at.Object.Get<WindowAnimationController>() != null)
                return $"{at.Object.Name}/{name}";
            if (at.Parent is { } above && above.Object.Get<LayoutGroup>() != null && above.Children.Count(child => child.Object.Name == at.Object.Name) > 1)
                name = above.Object.Name;
        }
        return name;
    }

    private void Minimise()
    {
        session.World.Pause(true);
        session.World.Clock.Rest(Absence);
        session.World.Idle();
        session.World.Pause(false);
        session.Step();
    }
}
