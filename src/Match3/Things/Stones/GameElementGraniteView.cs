namespace MatchGame;

/// <summary>A block that a blast wears down. What is matched beside it only counts once it has cracked.</summary>
public sealed class GameElementGraniteView : LayeredElementView
{
    public GraniteModel GraniteModel => (GraniteModel)ElementModel;

    public override void Init() => ShowLevel(GraniteModel.Level);

    public void ShowLevel(GraniteModel.GraniteLevels level) => ShowLevel(level - GraniteModel.GraniteLevels.Level1);

    /// <summary>Takes off a layer. The granite empties its cell by itself.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (GraniteModel.Level == GraniteModel.GraniteLevels.Level_Kill)
            return false;
        CountHit(request);
        GraniteModel.DropDownGraniteLevel();
        if (GraniteModel.Level == GraniteModel.GraniteLevels.Level_Kill)
            CellOf(request).ElementView = null;
        else
            CountOnBoard();
        ShowOnlyHit(new KillGraniteTask(this), request);
        return false;
    }

    /// <summary>The analytics count only the layers that a blast has taken off.</summary>
    private void CountHit(CellView.KillEnemyParams request)
    {
        if (request.KillType == KillBy.Touch)
            GameControllerBase.GameFieldController.Stats.DeleteFromFieldStatistic(GraniteModel.StatisticsKey);
        else
            CountAsDestroyed();
    }
}
