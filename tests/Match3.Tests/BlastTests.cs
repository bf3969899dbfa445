/*
 * Checks which cells blasts hit, and that the explosions shown for them cover those cells. The
 * first test compares counts and order of the reach on a board of 9 rows and 12 columns. The
 * second subtracts the wave of each effect from the reach of its blast, for every starting cell,
 * and nothing may be left. Cells are (row, column), with rows counted upwards.
 */
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Match3.Effects.Blasts;

namespace Quarrowfall.Match3.Tests;

public class BlastTests
{
    private const int Rows = 9, Columns = 12;

    /// <summary>
    /// Distinct cells without the starting one, so a full row of 12 counts as 11.
    /// </summary>
    private static HashSet<(int, int)> Reach(BlastPieceView blast, int row, int column) => [.. blast.GetReach(row, column).Where(cell => cell != (row, column))];

    [Fact]
    public void BlastsReachTheirShapeAndStopAtTheEdges()
    {
        (BlastPieceView Blast, int Row, int Column, int Count)[] cases =
        [
            (new SmallLightningHView(), 4, 5, 4),
            (new BigLightningHView(), 4, 5, 17),
            (new BigLightningVView(), 4, 5, 14),
            (new FireRingView(), 4, 5, 20),
            (new FireSparkView(), 4, 5, 36),
            (new FireSparkView(), 8, 11, 12),
            (new SphereOfFireView(), 4, 5, 56),
            (new SphereOfFireView(), 0, 0, 18),
        ];
        Assert.All(cases, test => Assert.Equal(test.Count, Reach(test.Blast, test.Row, test.Column).Count));
        Assert.Equal([(4, 4), (4, 6), (3, 5), (5, 5)], new SmallLightningHView().GetReach(4, 5).Where(static cell => cell != (4, 5)));
        // Nearest first and left before right; once column 0 is used up, only the right side goes
        // on, here from 7 to 11.
        Assert.Equal([3, 2, 4, 1, 5, 0, 6, 7, 8, 9, 10, 11], BlastLines.Row(4, 3, BlastLines.ToTheEdges).Select(static cell => cell.Column));
    }

    /// <summary>A hit that no wave reports would never be shown, and the level would wait for it for ever.</summary>
    [Fact]
    public void TheExplosionOfEveryBlastReachesAllThatItHits()
    {
        Resources.AddBuiltIn();
        IEnumerable<(int, int)> board = from row in Enumerable.Range(0, Rows) from column in Enumerable.Range(0, Columns) select (row, column);
        // The gun effects look one way and leave out their own cell: from row 6, the Top one has
        // to cover rows 7 and 8.
        Dictionary<string, Func<int, int, IEnumerable<(int, int)>>> blasts = new()
        {
            ["ExplosionEffect-Small"] = new SmallLightningHView().GetReach,
            ["ExplosionEffect-Medium"] = new FireRingView().GetReach,
            ["ExplosionEffect-Big"] = new FireSparkView().GetReach,
            ["ExplosionEffect-ExtraBig"] = new SphereOfFireView().GetReach,
            ["ExplosionEffect-Horizontal"] = new BigLightningHView().GetReach,
            ["ExplosionEffect-Vertical"] = new BigLightningVView().GetReach,
            ["ExplosionEffect-Gift"] = (_, _) => board,
            ["ExplosionGunEffect-Top"] = (row, column) => board.Where(cell => cell.Item2 == column && cell.Item1 > row),
            ["ExplosionGunEffect-Bottom"] = (row, column) => board.Where(cell => cell.Item2 == column && cell.Item1 < row),
            ["ExplosionGunEffect-Right"] = (row, column) => board.Where(cell => cell.Item1 == row && cell.Item2 > column),
            ["ExplosionGunEffect-Left"] = (row, column) => board.Where(cell => cell.Item1 == row && cell.Item2 < column),
        };
        foreach ((string effect, Func<int, int, IEnumerable<(int, int)>> getReach) in blasts)
        {
            WaveCell[] wave = Resources.Load<ExplosionEffect>($"effects/motions/{effect}")!.m_destroyWaveSettings.Ring();
            foreach ((int row, int column) in board)
            {
                // The starting cell is added because the gun effects' reach lacks it, yet the wave
                // must report it too.
                HashSet<(int, int)> missed = [.. getReach(row, column), (row, column)];
                // Wave cells are offsets from the starting cell; those that fall off the board
                // match nothing in the set and change nothing.
                missed.ExceptWith(wave.Where(static cell => cell.IsDestroyed).Select(cell => (row + cell.X, column + cell.Y)));
                Assert.True(missed.Count == 0, $"{effect} at {row}, {column} never shows {string.Join(" ", missed)}");
            }
        }
    }
}
