namespace MatchGame;

/// <summary>Sand over a cell. One hit clears it and gives back what it covers; sand of the generative kind stays.</summary>
public sealed class GameElementSandView : ContainerView
{
    [Setting] public Sprite _simpleImage = null!;
    [Setting] public Sprite _generateImage = null!;

    public GameElementSand SandModel => (GameElementSand)ElementModel;

    public override void Init()
    {
        m_Background.Sprite = SandModel.Type == GameElementSand.SandType.Generative ? _generateImage : _simpleImage;
        CellView? cell = GameControllerBase.GameFieldController.GetCellView(SandModel.Row, SandModel.Column);
        if (cell != null)
            GameControllerBase.SandController.AddSand(cell);
    }

    /// <summary>Takes the place of a cell's element, which stays below.</summary>
    public void Cover(CellView cell)
    {
        Content = cell.ElementView!;
        cell.ElementView = this;
    }

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (SandModel.Type == GameElementSand.SandType.Generative)
            return false;
        CountAsDestroyed();
        GameControllerBase.TargetController.UpdateLogicStateTargets(SandModel.StatisticsKey);
        ReleaseContent(request);
        GameControllerBase.SandController.RemoveSand(CellOf(request));
        ShowHit(new KillSandTask(this), request);
        return false;
    }
}
