namespace MatchGame;

/// <summary>A diamond in a cage that every hit opens further. Free at last, it leaves its cell and flies to the target that asks for it.</summary>
public sealed class GameElementDiamondView : LayeredElementView
{
    public GameElementDiamond GameElementDiamond => (GameElementDiamond)ElementModel;

    public override void Init() => SetLevelBackground(GameElementDiamond.Level);

    public void SetLevelBackground(GameElementDiamond.DiamondLevels level) => ShowLevel(level - GameElementDiamond.DiamondLevels.Level1);

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (GameElementDiamond.Level == GameElementDiamond.DiamondLevels.Level4)
            return false;
        CountAsDestroyed();
        GameElementDiamond.DropDownDiamondLevel();
        if (GameElementDiamond.Level == GameElementDiamond.DiamondLevels.Level4)
            CellOf(request).ElementView = null;
        else
            CountOnBoard();
        ShowOnlyHit(new KillDiamondTask(this), request);
        return false;
    }
}
