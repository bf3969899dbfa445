using System.Globalization;
using System.Text.RegularExpressions;
using Game;

namespace Quarrowfall.Play;

/// <summary>What levels cost players of different kinds, reckoned from how often machine players win them: the table in tools/levels/README.md.</summary>
internal sealed partial class LevelStakes(string table)
{
    /// <summary>Three times a day a player sits down with all lives, and gets up when he has won so many levels or has none left.</summary>
    private const int WonInASitting = 3, Trials = 1000;

    /// <summary>A level that is won so often is easy, and one that is won more rarely is hard.</summary>
    private const double Easy = 0.7, Hard = 0.55;

    public static readonly IReadOnlyList<Kind> Kinds =
    [
        new("Only follows the hint", static rates => rates.Hint),
        new("Between the two", static rates => (rates.Hint + rates.Goals) / 2),
        new("Always looks for the goals", static rates => rates.Goals),
    ];

    private readonly Dictionary<string, (double Hint, double Goals)> rates = Row().Matches(table).ToDictionary(
        static row => row.Groups["level"].Value, static row => (Percent(row.Groups["hint"]), Percent(row.Groups["goals"])));

    public static Kind Average => Kinds[1];

    /// <param name="Chance">Of winning a level, from the rates of the two machine players.</param>
    internal sealed record Kind(string Name, Func<(double Hint, double Goals), double> Chance);

    /// <summary>How many games he loses on the average until he has won all of the levels.</summary>
    public double GamesLost(Kind kind, IEnumerable<string> levels) => levels.Sum(level => 1 / kind.Chance(rates[level]) - 1);

    /// <summary>How many sittings end because no life is left.</summary>
    public double SittingsWithoutALife(Kind kind, IReadOnlyList<string> levels)
    {
        Random luck = new(1);
        int ended = 0;
        for (int trial = 0; trial < Trials; trial++)
        {
            int lives = GameConfig.MaxLifeCount, won = 0;
            foreach (string level in levels)
            {
                while (luck.NextDouble() >= kind.Chance(rates[level]))
                    if (--lives == 0)
                    {
                        ended++;
                        (lives, won) = (GameConfig.MaxLifeCount, 0);
                    }
                if (++won == WonInASitting)
                    (lives, won) = (GameConfig.MaxLifeCount, 0);
            }
        }
        return ended / (double)Trials;
    }

    /// <summary>How many of the levels are easy, in the middle and hard for a player between the two.</summary>
    public string Mixture(IReadOnlyList<string> levels)
    {
        double[] chances = [.. levels.Select(level => Average.Chance(rates[level]))];
        return $"{chances.Count(static chance => chance >= Easy)}, {chances.Count(static chance => chance is >= Hard and < Easy)}, {chances.Count(static chance => chance < Hard)}";
    }

    private static double Percent(Group cell) => double.Parse(cell.ValueSpan, CultureInfo.InvariantCulture) / 100;

    [GeneratedRegex(@"^\| (?<level>\w+_\d+) \|.* \| (?<hint>\d+) % \| (?<goals>\d+) % \| [^|]+ \| [^|]+ \|$", RegexOptions.Multiline)]
    private static partial Regex Row();
}
