namespace MatchGame;

/// <summary>A stone loses one of its layers.</summary>
public sealed class KillStoneTask(GameElementMultilevelStoneView stone) : HitTask(stone, $"multilevelstone_{stone.StoneModel.Level}", "stoneLevelDown")
{
    private readonly GameElementMultilevelStone.StoneLevels m_StoneLevel = stone.StoneModel.Level;

    protected override void ShowResult() => stone.ShowLevel((int)m_StoneLevel);
}
