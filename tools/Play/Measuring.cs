using System.Text.Json;
using MatchGame;
using Quarrowfall.Play.Players;

namespace Quarrowfall.Play;

/// <summary>Finds out how hard levels are: both machine players play each of them once for each of so many seeds.</summary>
internal static class Measuring
{
    /// <summary>The board's rules go on when everything has been shown; it may run by quickly.</summary>
    private const float Speed = 60;

    private static readonly (string Name, MachinePlayer Player)[] Players = [("hint", MachinePlayer.ByHint), ("goals", MachinePlayer.ForGoals)];

    /// <summary>
    /// One game. All turns are those that the level must give; turns that are won on the way come on top of them.
    /// </summary>
    /// <param name="Won">Null for a game that isn't won.</param>
    /// <param name="Moves">All that were made, in won turns too.</param>
    /// <param name="Collected">For each goal the turns after which the first, the second and so on was there.</param>
    private sealed record Game(int? Won, int Moves, List<int>[] Collected);

    /// <summary>
    /// Writes a line of JSON for each level and player. The players get the given number of turns whatever the level says,
    /// so that one run shows the rates for all smaller numbers: measure FIRST-LAST TURNS LEVEL..., with the seeds of the games
    /// </summary>
    public static string? Measure(Session session, string[] words)
    {
        int[] seeds = [.. words[0].Split('-').Select(int.Parse)];
        int turns = int.Parse(words[1]);
        foreach (string level in words[2..])
            foreach ((string name, MachinePlayer player) in Players)
                Console.WriteLine(JsonSerializer.Serialize(new
                {
                    Level = level,
                    Player = name,
                    Games = Enumerable.Range(seeds[0], seeds[1] - seeds[0] + 1).Select(seed => Play(session, level, player, seed, turns)),
                }));
        return null;
    }

    private static Game Play(Session session, string name, MachinePlayer player, int seed, int turns)
    {
        session.Seed = seed;
        BoardCommands.Level(session, [name], Speed);
        GameController level = GameControllerBase.Instance;
        level.SetupLevelTurns(turns);
        List<TargetBase> goals = GameControllerBase.TargetController.Targets;
        List<int>[] collected = [.. goals.Select(static _ => new List<int>())];
        int needed = 0;
        while (!BoardCommands.HasWon)
        {
            if (level.TurnsLeftLogic == 0)
                return new(null, level.CurrentTurn, collected);
            needed = Math.Max(needed, turns - level.TurnsLeftLogic + 1);
            int before = level.CurrentTurn;

            // A swap that went back costs nothing; who would try it again for ever takes the hint instead.
            if (!BoardCommands.TryMove(session, player) || level.CurrentTurn == before && (!BoardCommands.TryMove(session, MachinePlayer.ByHint) || level.CurrentTurn == before))
                return new(null, level.CurrentTurn, collected);
            for (int i = 0; i < goals.Count; i++)
                while (collected[i].Count < goals[i].CountLogic)
                    collected[i].Add(needed);
        }
        return new(needed, level.CurrentTurn, collected);
    }
}
