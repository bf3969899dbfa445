/*
 * Drives a session the way a beginner would and measures how long the town goes without improving.
 * Play loops until its time is up: it runs the game briefly, lets Watch note what got better, then
 * lets Act choose one deed from what is on the screen. Nearly all deeds go through Do, which lets
 * the game run for a reading or thinking time before the touch. The notes share the session's
 * clock with Play, which turns the gaps between them into its report and its verdict.
 */
using System.Globalization;
using System.Numerics;
using Game;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Play.Players;

/// <summary>
/// Plays as a person does who sees the game for the first time: reads what is said, thinks before each move, looks at what windows show.
/// Writes down when something in the town got better.
/// </summary>
internal sealed class PatientPlayer(Session session)
{
    /// <summary>
    /// Seconds, except LettersASecond.
    /// </summary>
    private const double Look = 0.2, Glance = 0.7, LettersASecond = 18, ShortestThought = 2, LongestThought = 4, LongestWindow = 6;

    /// <summary>
    /// In order of time, since Note only appends; Play measures the gaps between neighbours.
    /// </summary>
    private readonly List<(double Time, string What)> improvements = [];
    /// <summary>
    /// The map whose events are already subscribed to, so that none is counted twice.
    /// </summary>
    private Map? watched;
    private string lastDeed = "";
    private int district;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private double Now => session.World.Clock.RealSeconds;

    /// <summary>Plays so many minutes, and fails when nothing gets better for too long: person MINUTES [LONGEST PAUSE IN MINUTES]</summary>
    public static string Play(Session session, string[] words)
    {
        // The first number is required; without the second no pause is too long.
        double[] minutes = [.. words.Select(static word => double.Parse(word, CultureInfo.InvariantCulture))];
        PatientPlayer player = new(session);
        double start = player.Now, end = start + minutes[0] * 60;
        while (player.Now < end)
        {
            session.Run(Look);
            player.Watch();
            player.Act();
        }
        // Start and end count as marks too, so a run without improvements is one long pause. Notes
        // at minutes 1 and 5 of 10 give gaps of 1, 4 and 5, so 5.0 is reported. A last deed may
        // run past the end; a note from then makes the final gap negative, which Max passes over.
        List<double> times = [start, .. player.improvements.Select(static improvement => improvement.Time), end];
        double longest = times.Zip(times.Skip(1), static (from, to) => to - from).Max() / 60;
        string told = string.Concat(player.improvements.Select(improvement => $"\n    {TimeSpan.FromSeconds(improvement.Time - start):mm\\:ss} {improvement.What}"))
            + string.Create(CultureInfo.InvariantCulture, $"\n    the longest time without anything new: {longest:0.0} minutes");
        return minutes.Length < 2 || longest <= minutes[1] ? told : throw new PlayException(told);
    }

    private void Watch()
    {
        Map? map = Map.Instance;
        if (map == null)
            return;
        if (!ReferenceEquals(map, watched))
        {
            watched = map;
            // Taken over without a note: what was open already when the map appeared is no
            // improvement.
            district = State.Player.LastOpenLocationId;
            map.DeedDone += (deed, thing) =>
            {
                if (deed != TownDeed.Cleared)
                    Note($"{deed} {thing.identifier} {thing.CurrentLevel.level}");
            };
            map.Colours.Spreading += _ => Note("colour spreads");
        }
        // The assignment inside the text makes each change count once.
        if (State.Player.LastOpenLocationId != district)
            Note($"opened district {district = State.Player.LastOpenLocationId}");
    }

    private void Note(string what) => improvements.Add((Now, what));

    /// <summary>
    /// The order decides: speech comes before windows, windows before the board, and the town's
    /// buttons last. At most one branch runs, and when none fits the next round looks again.
    /// </summary>
    private void Act()
    {
        if (Stage.Current.IsSpeaking)
            Do("listens", ReadingTime("speech_box"), () => session.Tap(Screen.Size / 2));
        else if (DialogsManager.GetActiveWindow() is var window && window != null)
            LookAt(window);
        else if (IsOnBoard())
            ThinkAndMove();
        else if (IsTapWanted())
            Do("reads a lesson", ReadingTime("message"), () => session.Tap(Screen.Size / 2));
        else if (Stage.Current.AreTouchesHeld || session.Find("play") == null && session.Find("yes") == null)
            return;
        else if (session.Find("yes") is var yes && yes != null && Map.Instance!.IsPlacing)
            Do("places it", Glance * 2, () => Press("yes"));
        else if (Tutorial.IsTutorialActive(Tutorial.Type.Decoration) && session.Find("shop") != null)
            Do("goes to the shop", ReadingTime("message"), () => Press("shop"));
        else if (Tutorial.IsTutorialActive(Tutorial.Type.Puzzle) && session.Find("puzzle") != null)
            Do("looks at the picture", ReadingTime("message"), () => Press("puzzle"));
        else if (Story.Phase == StoryPhase.RewardWaits && session.Find("PopupQuestTouch") != null)
            Do("gives the stars", Glance * 2, () => Press("PopupQuestTouch"));
        else if (Story.Phase == StoryPhase.Played)
            Do("goes on to a level", ReadingTime("message") + 2 * Glance, () =>
            {
                // Meanwhile somebody may have called him.
                if (Story.Phase == StoryPhase.Played && Stage.Current.IsFree)
                    Press("play");
            });
    }

    private static bool IsTapWanted() => Tutorial.WaitsForTap;

    private static bool IsOnBoard() => World.Current.Find("Match3") != null && GameControllerBase.GameFieldController is { IsLevelLoaded: true };

    private void ThinkAndMove()
    {
        // A move is considered only when the board has come to rest, isn't won and has turns left.
        if (MatchLogic.Instance.IsActive || !GameControllerBase.TaskManager.IsAllTaskExecuted() || BoardCommands.HasWon || GameControllerBase.Instance.TurnsLeftLogic <= 0)
            return;
        if (GameControllerBase.TutorialController.IsActivate)
        {
            session.Run(ReadingTime("dialog"));
            session.Tap(Screen.Size / 2);
            session.Run(Glance);
            // If the tap ended the lesson, the next round looks afresh. If it is still active it
            // may want a move, which Choose then returns.
            if (!GameControllerBase.TutorialController.IsActivate)
                return;
        }
        // Between 2 and 4 seconds; a draw of 0.5 gives 3.
        session.Run(ShortestThought + session.Chance.NextDouble() * (LongestThought - ShortestThought));
        // One time in three he follows the hint, otherwise the goals.
        MachinePlayer mood = session.Chance.Next(3) == 0 ? MachinePlayer.ByHint : MachinePlayer.ForGoals;
        if (mood.Choose() is { } move)
            Do("", 0, move.Make);
    }

    private void LookAt(WindowAnimationController window)
    {
        // Comes before the check for a lesson's tap, because in the shop's lesson he has to touch
        // the offer itself. Outside that lesson he buys nothing and closes the window.
        if (window.Name == DecorationsWindow.WindowName)
        {
            Node? offer = DialogsManager.GetWindowReference<DecorationsWindow>(window.Name)!.FirstToBuy;
            Do("chooses in the shop", LongestWindow, () =>
            {
                if (offer != null && Tutorial.IsTutorialActive(Tutorial.Type.Decoration))
                    session.Tap(session.PlaceOf(offer.Object));
                else
                    Press("close");
            });
            return;
        }
        if (IsTapWanted())
        {
            Do("reads a lesson", ReadingTime("message"), () => session.Tap(Screen.Size / 2));
            return;
        }
        int letters = window.Object.GetAllInChildren<Label>(false).Sum(static label => label.Text.Length);
        // 36 letters take 0.7 + 36 / 18 = 2.7 seconds; from 96 letters on the limit of 6 holds.
        // Being keen, he also presses buttons such as "next" and "buy".
        Do($"looks at {window.Name}", Math.Min(Glance + letters / LettersASecond, LongestWindow), () => session.Tap(WayOn.In(session, window, isKeen: true)));
    }

    /// <summary>For the words in an object of that name; a glance when there are none.</summary>
    private double ReadingTime(string name) => session.Find(name) is var found && found != null
        ? Glance + found.GetAllInChildren<Label>(false).Sum(static label => label.Text.Length) / LettersASecond : Glance;

    /// <summary>
    /// Looks the object up only now, after the wait, and does nothing if it has gone.
    /// </summary>
    private void Press(string name)
    {
        if (session.Find(name) is var found && found != null)
            session.Tap(session.PlaceOf(found));
    }

    /// <summary>
    /// The game goes on during the wait, so a deed must check again whatever may have changed. A
    /// deed repeated in a row is printed once; an empty name prints nothing but clears the last
    /// one, so the same deed after a move is printed again.
    /// </summary>
    private void Do(string what, double seconds, Action deed)
    {
        if (what != "" && what != lastDeed)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"    {TimeSpan.FromSeconds(Now):mm\\:ss} {what}"));
        lastDeed = what;
        session.Run(seconds);
        deed();
    }
}
