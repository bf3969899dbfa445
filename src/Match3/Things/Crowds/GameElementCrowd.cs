/*
 * Keeps how far one of a crowd has opened, counting down from Level1 (closed) over Level_Destroy
 * (open) to Level_Kill (leaving). GameElementCrowdView lowers the level when a hit opens it, and
 * again when CrowdController sends the whole crowd away.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Opens when it is hit; when all of the level's crowds are open, they go together.</summary>
public sealed class GameElementCrowd(GameElementCrowd.CrowdLevels level) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Crowd,
        static element => new GameElementCrowd(element.m_CrowdLevels == CrowdLevels.Level_Kill ? CrowdLevels.Level1 : element.m_CrowdLevels),
        Dies | Touchable | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsLikeBlast,
    };

    public enum CrowdLevels
    {
        /// <summary>
        /// The zero value; Kind turns it into Level1 when a description carries it.
        /// </summary>
        Level_Kill,
        Level_Destroy,
        Level1,
    }

    public CrowdLevels Level { get; private set; } = level;

    public void ChangeCrowdLevel()
    {
        if (Level > CrowdLevels.Level_Kill)
            Level--;
    }

    public override bool FeelsHammer => Level == CrowdLevels.Level1;

    public override bool CanTouchOthers() => Level == CrowdLevels.Level_Kill;

    /// <summary>
    /// Changes with the level, so what is counted depends on whether it is read before or after
    /// ChangeCrowdLevel.
    /// </summary>
    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Crowd, m_CrowdLevels = Level };
}
