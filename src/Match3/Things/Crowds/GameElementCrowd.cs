namespace MatchGame;

/// <summary>Opens when it is hit; when all of the level's crowds are open, they go together.</summary>
public sealed class GameElementCrowd(GameElementCrowd.CrowdLevels level) : GameElementBase(ElementType.Crowd)
{
    public enum CrowdLevels
    {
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

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Crowd, m_CrowdLevels = Level };
}
