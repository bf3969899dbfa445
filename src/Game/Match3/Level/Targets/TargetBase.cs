namespace MatchGame;

/// <summary>What has to be collected to win a level.</summary>
public abstract class TargetBase
{
    public enum Type
    {
        None,
        Balloon,
        Box,
        Carpet,
        Color6,
        Stone,
        Unicorn,
        Weight,
        LightStar,
        Diamond,
        Sand,
        CrystalBall,
        PearlBank,
        Bear,
        MultilevelStone,
        Flower,
        Gift,
        Chest,
    }
}
