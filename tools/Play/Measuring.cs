using MatchGame;
using Quarrowfall.Play.Players;

namespace Quarrowfall.Play;

/// <summary>Finds out how hard levels are: both machine players play each of them once for each of so many seeds.</summary>
internal static class Measuring
{
    /// <summary>More turns than any level gives. The players get them all, so that one run shows the rates for every number of turns.</summary>
    private const int MostTurns = 100;

    /// <summary>The board's rules go on when everything has been shown; it may run by quickly.</summary>
    private const float Speed = 20;

    /// <summary>Prints for each level and player the turns that the level must give for each game to be won; a dash for one that is never won.</summary>
    public static string? Measure(Session session, string[] words)
    {
        int games = int.Parse(words[0]);
        foreach (string level in words[1..])
            foreach ((string name, MachinePlayer player) in (ReadOnlySpan<(string, MachinePlayer)>)[("hint", MachinePlayer.ByHint), ("goals", MachinePlayer.ForGoals)])
            {
                int?[] needed = [.. Enumerable.Range(1, games).Select(seed => NeededTurns(session, level, player, seed)).OrderBy(static turns => turns ?? int.MaxValue)];
                Console.WriteLine($"{level} {name}: {string.Join(' ', needed.Select(static turns => turns?.ToString() ?? "-"))}");
            }
        return null;
    }

    /// <summary>Turns that are won on the way come on top of the level's own.</summary>
    private static int? NeededTurns(Session session, string name, MachinePlayer player, int seed)
    {
        session.Seed = seed;
        BoardCommands.Level(session, [name]);
        session.World.Clock.Scale = Speed;
        GameController level = GameControllerBase.Instance;
        level.SetupLevelTurns(MostTurns);
        int needed = 0;
        while (!BoardCommands.HasWon)
        {
            if (level.TurnsLeftLogic == 0)
                return null;
            needed = Math.Max(needed, MostTurns - level.TurnsLeftLogic + 1);
            BoardCommands.MakeMove(session, player);
        }
        return needed;
    }
}
