using System.Globalization;
using System.Numerics;
using Game;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Play;

/// <summary>A player who presses whatever there is, at any moment, and who then wants to go on playing in his town.</summary>
internal static class RandomHand
{
    private const double Look = 0.25, QuietTime = 2;

    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Where(static key => key > Key.MouseMiddle)];
    private static readonly Key[] UsefulKeys = [Key.Plus, Key.Minus, Key.Escape];

    /// <summary>Presses so many keys and buttons within so many seconds, and touches as many things of the town: mash COUNT SECONDS</summary>
    public static string Mash(Session session, string[] words)
    {
        int count = int.Parse(words[0], CultureInfo.InvariantCulture);
        double pause = double.Parse(words[1], CultureInfo.InvariantCulture) / count;
        Random chance = session.Chance;
        int keys = 0, things = 0;
        for (int i = 0; i < count; i++)
        {
            session.Run(chance.NextDouble() * 2 * pause);
            if (chance.Next(3) == 0 && TouchThing(session))
            {
                things++;
                continue;
            }
            Button[] buttons = [.. session.World.FindAll<Button>().Where(static button => button.Enabled)];
            if (buttons.Length > 0 && chance.Next(2) == 0)
            {
                session.Tap(session.PlaceOf(buttons[chance.Next(buttons.Length)].Object));
                continue;
            }

            // The keys that do something in the town come more often.
            Key key = chance.Next(3) == 0 ? Keys[chance.Next(Keys.Length)] : UsefulKeys[chance.Next(UsefulKeys.Length)];
            session.Press(key);
            keys++;
        }
        return $"{keys} keys, {things} things, {count - keys - things} buttons";
    }

    /// <summary>Selects something that stands in sight, or carries it away. False when there is no town to touch.</summary>
    private static bool TouchThing(Session session)
    {
        Map? map = Map.Instance;
        if (map == null || !map.Loaded)
            return false;
        Rect seen = map.mapPanZoom.mapCamera.WorldArea;
        MapObject[] things = [.. map.MapObjectsController.Objects.Where(thing => thing.selectable && seen.Contains(thing.Cell.Position + thing.Middle))];
        if (things.Length == 0)
            return false;
        MapObject chosen = things[session.Chance.Next(things.Length)];
        Vector2 place = map.mapPanZoom.mapCamera.ToScreen(new(chosen.Cell.Position + chosen.Middle, 0));
        if (session.Chance.Next(3) > 0)
            session.Tap(place);
        else
            session.Drag(place, Screen.Size * new Vector2(session.Chance.NextSingle(), session.Chance.NextSingle()));
        return true;
    }

    /// <summary>Goes to the player's own town from wherever he is, and fails if it can't be played within so many seconds: home SECONDS</summary>
    public static string Home(Session session, string[] words)
    {
        double most = double.Parse(words[0], CultureInfo.InvariantCulture), quiet = 0, taken = 0;
        for (; quiet < QuietTime; taken += Look)
        {
            if (taken >= most)
                throw new PlayException($"the town can't be played after {most} s: {Describe(session)}");
            session.Run(Look);
            bool isThere = false;
            session.Do(() => isThere = GoOn(session));
            quiet = isThere ? quiet + Look : 0;
        }
        return string.Create(CultureInfo.InvariantCulture, $"after {taken:0.0} s");
    }

    /// <summary>Leads to another's town, as the board of towns does.</summary>
    public static string? Visit(Session session, string[] words)
    {
        if (words is ["friend"])
        {
            Visits.SwitchToFriend(Friend.First);
            return null;
        }
        Services.Server = new Neighbour();
        Visits.SwitchToAlien("neighbour");
        return null;
    }

    /// <summary>One step on the way home; true when the player is there and can do what he likes.</summary>
    private static bool GoOn(Session session)
    {
        LguiHud? hud = LguiHud.Current;
        if (MessageBox.Visible)
            session.Find("MessageBoxWindow")?.GetAllInChildren<Button>(false).First().Press();
        else if (DialogsManager.GetActiveWindow() is { } window)
            Close(window);
        else if (session.World.Find<Main>() == null)
            session.Find("BtnStart")?.Get<Button>()!.Press();
        else if (Stage.Current.IsSpeaking)
            CutSceneManager.Instance.ShowNextDialogBox();
        else if (Tutorial.WaitsForTap)
            Tutorial.Instance.tapCatcher.Click.Invoke();
        else if (Stage.Current.IsTaken && Tutorial.IsTutorialActive(Tutorial.Type.Puzzle) && session.Find("puzzle") is { } picture)
            picture.Get<Button>()!.Press();
        else if (Stage.Current.IsTaken || hud == null || Main.Instance.synchronizer.IsSynchronizeStarted)
            return false;
        else if (session.Find("Match3") != null)
            GameControllerBase.Instance.OnBackToTownClick();
        else if (State.Current.IsAlien)
            session.Find("home")?.Get<Button>()!.Press();
        else if (Map.Instance!.MapObjectsController.MovingObject != null)
            Map.Instance.MapObjectsController.CancelMovingAndSelection();
        else
            return Stage.Current.IsFree && !hud.IsHudMoving;
        return false;
    }

    /// <summary>Nobody can leave a chest behind that has been opened for him.</summary>
    private static void Close(WindowAnimationController window)
    {
        ChestRewardWindow? chest = window.Object.GetInChildren<ChestRewardWindow>();
        if (chest != null)
            chest.StartFly();
        else
            window.Hide();
    }

    private static string Describe(Session session) =>
        $"touches are {(Stage.Current.AreTouchesHeld ? "locked" : "free")}, synchronizing {Main.Instance.synchronizer.IsSynchronizing}, "
        + $"hud shown {LguiHud.Current?.IsHudShown}, moving {LguiHud.Current?.IsHudMoving}, the stage is {Stage.Current.Present?.Act.ToString() ?? "free"}, "
        + $"window {DialogsManager.GetActiveWindow()?.Name}, board {session.Find("Match3") != null}, case {Main.Instance.synchronizer.CaseTransition?.State}";

    private sealed class Neighbour : NoServer
    {
        public override Task<ServerGameState> GetGameState(string gameId) => Task.FromResult(new ServerGameState(1.7e9, "device", new()
        {
            ["map"] = new Table { [SavedThing.Key] = new List<object?> { new SavedThing("b_tavern", new(40, 60)).ToTable() } },
        }, []));
    }
}
