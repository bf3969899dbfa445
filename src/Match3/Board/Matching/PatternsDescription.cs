using static MatchGame.GameElementSuper.SuperElementType;
using static MatchGame.PlusCells;

namespace MatchGame;

/// <summary>All shapes that match, from the least to the most wanted.</summary>
public static class PatternsDescription
{
    public static readonly PatternDesc[] m_Match3Patterns =
    [
        // Three in a line.
        new(LeftNear | RightNear, SuperElementType.None),
        new(DownNear | UpNear, SuperElementType.None),
        new(Up, SuperElementType.None),
        new(Right, SuperElementType.None),
        new(Down, SuperElementType.None),
        new(Left, SuperElementType.None),

        // Four in a line.
        new(DownNear | Up, SmallLightning_v),
        new(Left | RightNear, SmallLightning_h),
        new(LeftNear | Right, SmallLightning_h),
        new(Down | UpNear, SmallLightning_v),

        // An L.
        new(Right | Up, FireRing),
        new(Down | Right, FireRing),
        new(Down | Left, FireRing),
        new(Left | Up, FireRing),

        // A T.
        new(LeftNear | RightNear | Up, FireRing),
        new(DownNear | UpNear | Right, FireRing),
        new(LeftNear | RightNear | Down, FireRing),
        new(DownNear | UpNear | Left, FireRing),

        // Five in a line.
        new(Left | Right, BigLightning_v),
        new(Down | Up, BigLightning_h),

        // Four in a line with an arm from one of the inner cells.
        new(DownNear | Up | Right, FireSpark),
        new(LeftNear | Right | Down, FireSpark),
        new(Down | UpNear | Left, FireSpark),
        new(Left | RightNear | Up, FireSpark),
        new(Down | UpNear | Right, FireSpark),
        new(Left | RightNear | Down, FireSpark),
        new(DownNear | Up | Left, FireSpark),
        new(LeftNear | Right | Up, FireSpark),

        // Five in a line with an arm from the middle.
        new(Left | Right | Up, SphereOfFire),
        new(Down | Up | Right, SphereOfFire),
        new(Left | Right | Down, SphereOfFire),
        new(Down | Up | Left, SphereOfFire),
    ];

    private static readonly PatternDesc?[] ByCells = new PatternDesc?[(int)All + 1];

    static PatternsDescription()
    {
        for (int i = 0; i < m_Match3Patterns.Length; i++)
        {
            m_Match3Patterns[i].m_priority = i + 1;
            ByCells[(int)m_Match3Patterns[i].Cells] = m_Match3Patterns[i];
        }
    }

    /// <summary>The pattern made of exactly these cells and the centre.</summary>
    public static PatternDesc? Find(PlusCells cells) => ByCells[(int)cells];

    /// <summary>
    /// Sets the rewards of a level. Shapes whose reward the player doesn't have yet still match, but make no super element.
    /// </summary>
    public static void PreparePatterns(TutorialBonusActivityDescription[]? bonuses)
    {
        SuperElementType[] missing = [.. (bonuses ?? []).Where(static bonus => !bonus.m_IsActive).SelectMany(static bonus => Rewards(bonus.m_BonusType))];
        foreach (PatternDesc pattern in m_Match3Patterns)
            pattern.m_SuperSellReward = missing.Contains(pattern.m_defaultReward) ? SuperElementType.None : pattern.m_defaultReward;
    }

    private static SuperElementType[] Rewards(BonusActivityModel.BonusType bonus) => bonus switch
    {
        BonusActivityModel.BonusType.SmallLightning => [SmallLightning_h, SmallLightning_v],
        BonusActivityModel.BonusType.FireRing => [FireRing],
        BonusActivityModel.BonusType.FireSpark => [FireSpark],
        BonusActivityModel.BonusType.BigLightning => [BigLightning_h, BigLightning_v],
        BonusActivityModel.BonusType.FireSphere => [SphereOfFire],
        _ => [],
    };
}
