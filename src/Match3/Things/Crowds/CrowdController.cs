namespace MatchGame;

/// <summary>The crowds of the level, which leave the board together.</summary>
public static class CrowdController
{
    private static readonly string ClosedKey = GameFieldControllerStatsKeyGenerator.GenerateKey(GameElementCrowd.CrowdLevels.Level1);

    /// <summary>None is closed any more, also none that ice or sand still hides.</summary>
    public static bool IsAllCrowdsKilled => GameControllerBase.GameFieldController.Stats.GetCountFromStatistic(ClosedKey) == 0;

    public static void KIllAllCrowd(CellView.KillEnemyParams request)
    {
        foreach (CellView cell in GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.Crowd)))
        {
            cell.ElementView!.Kill(request);
            cell.ElementView = null;
        }
    }
}
