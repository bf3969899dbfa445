namespace MatchGame;

/// <summary>A stone with up to three layers.</summary>
public sealed class GameElementMultilevelStoneView : LayeredElementView
{
    public GameElementMultilevelStone StoneModel => (GameElementMultilevelStone)ElementModel;

    public override void Init() => ShowLevel((int)StoneModel.Level);

    /// <summary>Takes off a layer; only the last one is the stone's end.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (StoneModel.Level == GameElementMultilevelStone.StoneLevels.Level1)
            return true;
        CountAsDestroyed();
        StoneModel.DropDownStoneLevel();
        CountOnBoard();
        ShowHit(new KillStoneTask(this), request);
        return false;
    }
}
