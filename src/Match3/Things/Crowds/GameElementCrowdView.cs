namespace MatchGame;

/// <summary>One of a crowd: a hit opens it, and when the last one has opened, the whole crowd leaves the board.</summary>
public sealed class GameElementCrowdView : LayeredElementView
{
    public GameElementCrowd CrowdModel => (GameElementCrowd)ElementModel;

    public override void Init() => ShowLevel(CrowdModel.Level);

    public void ShowLevel(GameElementCrowd.CrowdLevels level) => ShowLevel(level - GameElementCrowd.CrowdLevels.Level_Destroy);

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (CrowdModel.Level != GameElementCrowd.CrowdLevels.Level1)
            return false;
        CountAsDestroyed();
        CrowdModel.ChangeCrowdLevel();
        if (CrowdController.IsAllCrowdsKilled)
            CrowdController.KIllAllCrowd(request);
        else
            ShowHit(new OpenCrowdTask(this), request);
        return false;
    }

    /// <summary>The crowd leaves.</summary>
    public override void Kill(CellView.KillEnemyParams request)
    {
        CrowdModel.ChangeCrowdLevel();
        GameControllerBase.GameFieldController.Stats.AddDestroyElementStats(CrowdModel.StatisticsKey);
        ShowHit(new KillCrowdTask(this), request);
    }
}
