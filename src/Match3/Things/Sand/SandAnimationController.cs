using static MatchGame.SandAnimationController.AnimationType;

namespace MatchGame;

/// <summary>Chooses how sand runs into a cell, by the sand that lies around it.</summary>
public static class SandAnimationController
{
    /// <summary>
    /// Named after the way in which the sand runs; into a corner it comes from two sides, and a "Fill" has sand on three. Each way has four forms,
    /// by two further corners that the sand may join: 1 only the first, 2 both, 3 only the second, 4 neither.
    /// </summary>
    public enum AnimationType
    {
        SandUp1, SandUp2, SandUp3, SandUp4,
        SandUr1, SandUr2, SandUr3, SandUr4,
        SandUl1, SandUl2, SandUl3, SandUl4,
        SandRight1, SandRight2, SandRight3, SandRight4,
        SandLeft1, SandLeft2, SandLeft3, SandLeft4,
        SandDown1, SandDown2, SandDown3, SandDown4,
        SandDl1, SandDl2, SandDl3, SandDl4,
        SandDr1, SandDr2, SandDr3, SandDr4,
        SandDownFill1, SandDownFill2, SandDownFill3, SandDownFill4,
        SandLeftFill1, SandLeftFill2, SandLeftFill3, SandLeftFill4,
        SandRightFill1, SandRightFill2, SandRightFill3, SandRightFill4,
        SandUpFill1, SandUpFill2, SandUpFill3, SandUpFill4,
        SandFullFill,
        None,
    }

    [Flags]
    private enum Around
    {
        Nowhere = 0,
        N = 1,
        S = 1 << 1,
        E = 1 << 2,
        W = 1 << 3,
        NE = 1 << 4,
        NW = 1 << 5,
        SE = 1 << 6,
        SW = 1 << 7,
        Sides = N | S | E | W,
        All = Sides | NE | NW | SE | SW,
    }

    private static readonly (Around Place, int Up, int Right)[] Places =
    [
        (Around.N, 1, 0), (Around.S, -1, 0), (Around.E, 0, 1), (Around.W, 0, -1),
        (Around.NE, 1, 1), (Around.NW, 1, -1), (Around.SE, -1, 1), (Around.SW, -1, -1),
    ];

    /// <summary>The sides with sand, the corners that must have some too, and the two that decide the form.</summary>
    private static readonly (Around Sides, Around Needed, Around First, Around Second, AnimationType Way)[] Ways =
    [
        (Around.S, Around.Nowhere, Around.SW, Around.SE, SandUp1),
        (Around.N, Around.Nowhere, Around.NE, Around.NW, SandDown1),
        (Around.N | Around.S, Around.Nowhere, Around.NE, Around.NW, SandDown1),
        (Around.W, Around.Nowhere, Around.NW, Around.SW, SandRight1),
        (Around.W | Around.E, Around.Nowhere, Around.NW, Around.SW, SandRight1),
        (Around.E, Around.Nowhere, Around.SE, Around.NE, SandLeft1),
        (Around.S | Around.W, Around.SW, Around.NW, Around.SE, SandUr1),
        (Around.S | Around.E, Around.SE, Around.SW, Around.NE, SandUl1),
        (Around.N | Around.E, Around.NE, Around.SE, Around.NW, SandDl1),
        (Around.N | Around.W, Around.NW, Around.NE, Around.SW, SandDr1),
        (Around.N | Around.E | Around.W, Around.NE | Around.NW, Around.SE, Around.SW, SandDownFill1),
        (Around.N | Around.S | Around.E, Around.NE | Around.SE, Around.SW, Around.NW, SandLeftFill1),
        (Around.N | Around.S | Around.W, Around.NW | Around.SW, Around.NE, Around.SE, SandRightFill1),
        (Around.S | Around.E | Around.W, Around.SE | Around.SW, Around.NW, Around.NE, SandUpFill1),
    ];

    public static AnimationType GetType(CellView spawnCell, ICollection<CellView> sands)
    {
        Around sand = Around.Nowhere;
        foreach ((Around place, int up, int right) in Places)
            if (spawnCell.Beside(up, right) is var beside && beside != null && sands.Contains(beside))
                sand |= place;
        sand = LeaveOutFenced(spawnCell, sand);
        if (sand == Around.All)
            return SandFullFill;
        foreach ((Around sides, Around needed, Around first, Around second, AnimationType way) in Ways)
            if ((sand & Around.Sides) == sides && (sand & needed) == needed)
                return way + (sand.HasFlag(first), sand.HasFlag(second)) switch
                {
                    (true, false) => 0,
                    (true, true) => 1,
                    (false, true) => 2,
                    _ => 3,
                };
        return None;
    }

    /// <summary>Of two sides across from each other, one behind a fence doesn't count where the other is open.</summary>
    private static Around LeaveOutFenced(CellView cell, Around sand)
    {
        foreach ((Around open, Around across) in (ReadOnlySpan<(Around, Around)>)[(Around.N, Around.S), (Around.S, Around.N), (Around.W, Around.E), (Around.E, Around.W)])
            if (sand.HasFlag(open) && !IsFenced(cell, open) && IsFenced(cell, across))
                sand &= ~across;
        return sand;
    }

    private static bool IsFenced(CellView cell, Around side)
    {
        (_, int up, int right) = Array.Find(Places, place => place.Place == side);
        return GameControllerBase.FenceController.CheckFence(cell, cell.Beside(up, right));
    }
}
