/*
 * Defines the shape, worth and explosion of each super element that blasts around its cell.
 * BlastPieceView.Kill walks GetReach to record the hits, and BlastPreview walks the same cells to
 * mark them, so a changed shape alters both. The shapes are joined from overlapping lines and may
 * name a cell more than once; both callers drop the repeats.
 */
using static MatchGame.BlastLines;

namespace MatchGame;

/// <summary>The four neighbours.</summary>
public abstract class SmallLightningView : BlastPieceView
{
    protected override ExplosionEffectType Explosion => ExplosionEffectType.Small;
    protected override int MagicDust => GameConfig.MagicDustSmallLightning;
    public override int GetStarBonusPoints() => GameConfig.m_smallLightningPoints;
    /// <summary>
    /// Thickness 1 halves to 0, which leaves one row and one column of three cells; the centre
    /// comes twice, so five different cells remain.
    /// </summary>
    public override IEnumerable<(int Row, int Column)> GetReach(int row, int column) => Cross(row, column, radius: 1, thickness: 1);
}

/// <summary>
/// Adds nothing to its base, so the H and V kinds have the same reach, points and explosion.
/// </summary>
public sealed class SmallLightningHView : SmallLightningView;

public sealed class SmallLightningVView : SmallLightningView;

/// <summary>The cells around it and a whole line through it.</summary>
public abstract class BigLightningView : BlastPieceView
{
    protected override int MagicDust => GameConfig.MagicDustBigLightning;
    public override int GetStarBonusPoints() => GameConfig.m_bigLightningPoints;
    /// <summary>
    /// Thickness 2 halves to 1, so three rows of three cells fill a 3 by 3 block. The line comes
    /// after it, so the block's cells are hit first.
    /// </summary>
    public override IEnumerable<(int Row, int Column)> GetReach(int row, int column) => Cross(row, column, radius: 1, thickness: 2).Concat(GetLine(row, column));
    protected abstract IEnumerable<(int Row, int Column)> GetLine(int row, int column);
}

public sealed class BigLightningHView : BigLightningView
{
    protected override ExplosionEffectType Explosion => ExplosionEffectType.Horizontal;
    /// <summary>
    /// The radius is counted to both sides, and cells off the board are left out, so the whole row
    /// is covered from any column.
    /// </summary>
    protected override IEnumerable<(int Row, int Column)> GetLine(int row, int column) => Row(row, column, ToTheEdges);
}

public sealed class BigLightningVView : BigLightningView
{
    protected override ExplosionEffectType Explosion => ExplosionEffectType.Vertical;
    protected override IEnumerable<(int Row, int Column)> GetLine(int row, int column) => Column(row, column, ToTheEdges);
}

/// <summary>A disc of two cells around it.</summary>
public sealed class FireRingView : BlastPieceView
{
    protected override ExplosionEffectType Explosion => ExplosionEffectType.Medium;
    protected override int MagicDust => GameConfig.MagicDustFireRing;
    public override int GetStarBonusPoints() => GameConfig.m_fireRingPoints;
    /// <summary>
    /// Gives a 5 by 5 square without its four corners, 21 cells when no edge cuts it.
    /// </summary>
    public override IEnumerable<(int Row, int Column)> GetReach(int row, int column) => Cross(row, column, radius: 2, thickness: 3);
}

/// <summary>A disc of three cells around it.</summary>
public sealed class FireSparkView : BlastPieceView
{
    protected override ExplosionEffectType Explosion => ExplosionEffectType.Big;
    protected override int MagicDust => GameConfig.MagicDustFireSpark;
    public override int GetStarBonusPoints() => GameConfig.m_fireSparkPoints;

    /// <summary>
    /// The cross alone gives 33 cells. The two short columns add the four diagonal cells at
    /// distance 2 by 2, which makes 37 away from the edges.
    /// </summary>
    public override IEnumerable<(int Row, int Column)> GetReach(int row, int column) =>
        [.. Cross(row, column, radius: 3, thickness: 3), .. Column(row, column - 2, 2), .. Column(row, column + 2, 2)];
}

/// <summary>A disc of four cells around it.</summary>
public sealed class SphereOfFireView : BlastPieceView
{
    protected override ExplosionEffectType Explosion => ExplosionEffectType.ExtraBig;
    protected override int MagicDust => GameConfig.MagicDustSphereOfFire;
    public override int GetStarBonusPoints() => GameConfig.m_sphereOfFirePoints;

    /// <summary>
    /// The extra columns round off the cross: the half-width is 4 in the middle three rows, then 3,
    /// 2 and 1 going outwards, 57 cells in all away from the edges.
    /// </summary>
    public override IEnumerable<(int Row, int Column)> GetReach(int row, int column) =>
    [
        .. Cross(row, column, radius: 4, thickness: 3),
        .. Column(row, column - 2, 3), .. Column(row, column - 3, 2),
        .. Column(row, column + 2, 3), .. Column(row, column + 3, 2),
    ];
}
