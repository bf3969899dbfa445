using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Play.Players;

namespace Quarrowfall.Play;

/// <summary>What a script can do on the match-3 board.</summary>
internal static class BoardCommands
{
    /// <summary>A board that isn't at rest after so many seconds of game time hangs.</summary>
    private const double LongestTurn = 60;

    private const int MostTaps = 10;

    /// <summary>
    /// Starts a level, or a level's file, directly and presses play in its start window; with "window" behind its name, the script does that itself.
    /// </summary>
    public static string? Level(Session session, string[] words) => Level(session, words, 1);

    /// <param name="speed">How fast the board's clock runs.</param>
    public static string? Level(Session session, string[] words, float speed)
    {
        Open(session, words[0]);
        session.World.Clock.Scale = speed;
        SwitchOn(session, words[0]);
        if (words is [_, "window"])
            return "waits in its start window";
        Begin(session);
        return Count();
    }

    /// <summary>Starts the program with a board that is still switched off.</summary>
    public static void Open(Session session, string level)
    {
        session.End();
        session.Open();
        if (level.Contains('/'))
            RunMode.Current = RunMode.GameMode.TesterMode;
        Rand.Default.Seed = Rand.Logic.Seed = session.Seed;
        ReplayManager.StartRecord();
        if (!SceneLoader.Load("match3"))
            throw new PlayException("there is no scene match3");
    }

    public static void SwitchOn(Session session, string level)
    {
        GameController.InitFromTown(new(level) { Number = 1, Stars = 1 });
        session.World.RootNodes.First(static root => root.Object.Name == "Match3").Object.SetActive(true);
        session.Step();
        if (!GameControllerBase.GameFieldController.IsLevelLoaded)
            throw new PlayException($"there is no level {level}");
    }

    /// <summary>Presses play in the start window.</summary>
    public static void Begin(Session session)
    {
        session.Until(static () => DialogsManager.IsWindowActive("M3GameTaskWindow"), LongestTurn, static () => "the start window didn't come");
        double moment = 0.5 / session.World.Clock.Scale;
        session.Run(moment);

        // With a quick clock the button still needs some frames when the window stands.
        for (int taps = 0; taps < MostTaps && DialogsManager.IsWindowActive("M3GameTaskWindow"); taps++)
        {
            session.Tap(session.PlaceOf(session.Find("play")!));
            session.Run(moment);
        }
        session.Until(static () => GameControllerBase.Instance.State == GameController.GameState.Playing, LongestTurn, static () => "the level doesn't begin");
        Rest(session);
    }

    /// <summary>Writes down how the level has been played so far.</summary>
    public static string? Record(Session session, string[] words)
    {
        File.WriteAllText(words[0], ReplayManager.GetLevelHash() ?? throw new PlayException("no level was played"));
        return $"see {Path.GetFullPath(words[0])}";
    }

    /// <summary>Plays a recorded level again, on the board that stands.</summary>
    public static string? Replay(Session session, string[] words)
    {
        if (MatchGame.Replay.Read(File.ReadAllText(words[0])) is not { } replay || !ReplayManager.Play(replay))
            throw new PlayException("this is no record of a level as it is now");
        session.Until(static () => ReplayManager.Playing is null, LongestTurn * (replay.turns.Count + 1), static () => "the replay doesn't come to its end");
        if (ReplayManager.Problem is { } problem)
            throw new PlayException(problem);
        Rest(session);
        return Count();
    }

    public static string? Swap(Session session, string[] words)
    {
        int[] places = [.. words.Select(int.Parse)];
        GameFieldController board = GameControllerBase.GameFieldController;
        MatchLogic.Instance.Turn(board[places[0], places[1]], board[places[2], places[3]]);
        Rest(session);
        return Count();
    }

    /// <summary>Makes the moves that the idle hint would show, until there are no turns left or the level is won.</summary>
    public static string? Play(Session session, string[] words)
    {
        for (int turns = int.Parse(words[0]); turns > 0 && GameControllerBase.Instance.TurnsLeftLogic > 0 && !HasWon; turns--)
            MakeMove(session);
        return Count();
    }

    /// <summary>Plays until the level is won; it gets more turns when they run out, so that a script's way doesn't hang on luck.</summary>
    public static string? Win(Session session, string[] words)
    {
        const int mostMoves = 200;
        GameController level = GameControllerBase.Instance;
        for (int move = 0; !HasWon; move++)
        {
            if (move == mostMoves)
                throw new PlayException($"not won after {mostMoves} moves: {Count()}");
            if (level.TurnsLeftLogic <= 1)
                level.BuyTurns(5);
            MakeMove(session);
        }
        return Count();
    }

    /// <summary>Begins to shuffle, as a board without a move does.</summary>
    public static string? Shuffle(Session session, string[] words)
    {
        GameControllerBase.GameFieldController.StartShuffleField(arrangesMove: false, MatchLogic.Instance.StartFallElements);
        session.Step();
        return null;
    }

    public static bool HasWon => GameControllerBase.TargetController.IsLogicStatesTargetsCompleted();

    private static void MakeMove(Session session)
    {
        if (TryMove(session, MachinePlayer.ByHint) == null)
            throw new PlayException("the board offers no move");
    }

    /// <summary>Answers what the player has done; nothing on a board on which he finds no move.</summary>
    public static Move? TryMove(Session session, MachinePlayer player)
    {
        Move? move = player.Choose();
        move?.Make();
        Rest(session);
        return move;
    }

    /// <summary>Waits until nothing happens on the board any more.</summary>
    public static void Rest(Session session)
    {
        session.Until(static () => !MatchLogic.Instance.IsActive && GameControllerBase.TaskManager.IsAllTaskExecuted(), LongestTurn, static () =>
        {
            IEnumerable<string> tasks = GameControllerBase.TaskManager.GetRunTaskNames()
                ?.Select(static task => $"{task.m_TaskName}{(task.m_IsTaskPause ? " (suspended)" : "")} {task.m_elementParams}") ?? ["no task"];
            return $"the board doesn't come to rest; it waits for {string.Join(", ", tasks)}";
        });
    }

    private static string Count() => $"{(HasWon ? "won, " : "")}{GameControllerBase.Instance.TurnsLeftLogic} turns left, {string.Join(", ",
        GameControllerBase.TargetController.Targets.Select(static target => $"{target.Key} {target.CountLogic}/{target.Quantity + target.Penalty}"))}";
}
