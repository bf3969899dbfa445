namespace MatchGame;

/// <summary>A stone loses one of its layers.</summary>
public sealed class KillStoneTask(GameElementMultilevelStoneView stone) : HitTask(stone, $"multilevelstone_{stone.StoneModel.Level}", "stoneLevelDown")
{
    private readonly GameElementMultilevelStone.StoneLevels m_StoneLevel = stone.StoneModel.Level;

    /// <summary>As a box tells its level and its state; a stone's are one.</summary>
    public override string DebuInfoParams() => $"{m_StoneLevel} | {m_StoneLevel}";

    protected override void ShowResult() => stone.ShowLevel((int)m_StoneLevel);
}
