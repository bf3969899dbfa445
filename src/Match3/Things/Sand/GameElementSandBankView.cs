namespace MatchGame;

/// <summary>A jar that breaks when it is hit, and leaves its sand in the cell. Another hit before that is seen already meets the sand.</summary>
public sealed class GameElementSandBankView : GameElementBaseView
{
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        CountAsDestroyed();
        GameControllerBase.SandController.HoldBack();
        SandController.RaiseTargets();
        CellView cell = CellOf(request);
        cell.ElementView = null;
        ShowHit(new KillSandBankTask(this, SandController.CreateSand(cell)), request);
        return false;
    }
}
