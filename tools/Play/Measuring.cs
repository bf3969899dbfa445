using System.Text.Json;
using MatchGame;
using Quarrowfall.Play.Players;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Play;

/// <summary>Finds out how hard levels are, and whether they can be won at all: machine players play each of them once for each of so many seeds.</summary>
internal static class Measuring
{
    /// <summary>The board's rules go on when everything has been shown; it may run by quickly.</summary>
    private const float Speed = 60;

    private static readonly (string Name, Func<int, MachinePlayer> Of)[] Players =
    [
        ("hint", static _ => MachinePlayer.ByHint), ("goals", static _ => MachinePlayer.ForGoals), ("carries", static seed => new CarryingPlayer(new(seed))),
    ];

    /// <summary>
    /// One game. All turns are those that the level must give; turns that are won on the way come on top of them.
    /// </summary>
    /// <param name="Won">Null for a game that isn't won.</param>
    /// <param name="Moves">All that were made, in won turns too.</param>
    /// <param name="Collected">For each goal the turns after which the first, the second and so on was there.</param>
    /// <param name="Idle">Of a player who looks for the goals, the moves that helped none, because there was no better one.</param>
    /// <param name="Charged">The most charged charms and bonus stars that lay on the board at once.</param>
    /// <param name="IsDead">In the end the board offered no move.</param>
    /// <param name="Left">Where weights and balloons lie in the end, as kind, row and column.</param>
    private sealed record Game(int? Won, int Moves, List<int>[] Collected, int Idle, int Charged, bool IsDead, List<string> Left);

    /// <summary>
    /// Writes a line of JSON for each level and player. The players get the given number of turns whatever the level says,
    /// so that one run shows the rates for all smaller numbers: measure FIRST-LAST TURNS LEVEL..., with the seeds of the games
    /// </summary>
    public static string? Measure(Session session, string[] words) => Play(session, words, Players[..2], static turns => turns);

    /// <summary>Measures with a third player, who also carries things about, and with so many turns more than the level gives: endure FIRST-LAST TURNS LEVEL...</summary>
    public static string? Endure(Session session, string[] words) => Play(session, words, Players, static turns => GameControllerBase.Instance.TurnsLeftLogic + turns);

    private static string? Play(Session session, string[] words, (string Name, Func<int, MachinePlayer> Of)[] players, Func<int, int> turns)
    {
        int[] seeds = [.. words[0].Split('-').Select(int.Parse)];
        foreach (string level in words[2..])
            foreach ((string name, Func<int, MachinePlayer> player) in players)
                Console.WriteLine(JsonSerializer.Serialize(new
                {
                    Level = level,
                    Player = name,
                    Games = Enumerable.Range(seeds[0], seeds[1] - seeds[0] + 1).Select(seed =>
                    {
                        session.Seed = seed;
                        BoardCommands.Level(session, [level], Speed);
                        return Play(session, player(seed), turns(int.Parse(words[1])));
                    }),
                }));
        return null;
    }

    private static Game Play(Session session, MachinePlayer player, int turns)
    {
        GameController level = GameControllerBase.Instance;
        level.SetupLevelTurns(turns);
        List<TargetBase> goals = GameControllerBase.TargetController.Targets;
        List<int>[] collected = [.. goals.Select(static _ => new List<int>())];
        int needed = 0, moves = 0, idle = 0, charged = 0;
        while (!BoardCommands.HasWon)
        {
            if (level.TurnsLeftLogic == 0)
                return End(null);
            needed = Math.Max(needed, turns - level.TurnsLeftLogic + 1);
            moves = level.CurrentTurn;
            Move? move = BoardCommands.TryMove(session, player);

            // A swap that went back costs nothing; who would try it again for ever takes the hint instead.
            if (move != null && level.CurrentTurn == moves)
                move = BoardCommands.TryMove(session, MachinePlayer.ByHint);
            if (move == null || level.CurrentTurn == moves)
                return End(null);
            moves++;
            idle += move.Value.Worth < Wishes.OnTheWay ? 1 : 0;
            charged = Math.Max(charged, Find(ElementType.Super, ElementType.StarBonus).Count);
            for (int i = 0; i < goals.Count; i++)
                while (collected[i].Count < goals[i].CountLogic)
                    collected[i].Add(needed);
        }
        return End(needed);

        Game End(int? won) => new(won, moves, collected, idle, charged, !BoardCommands.HasWon && !GameControllerBase.PossibleMatchController.HasPossibleMatches(),
            [.. Find(ElementType.Weight, ElementType.Balloon).Select(static cell => $"{cell.HeldKind()} {cell.CellModel.m_row} {cell.CellModel.m_column}")]);
    }

    private static List<CellView> Find(params ElementType[] kinds) => GameControllerBase.GameFieldController.FindCells(cell => kinds.Contains(cell.HeldKind()) && !cell.IsCellEmpty);
}
