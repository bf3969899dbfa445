namespace MatchGame;

/// <summary>The blast of two bonus stars swapped with each other: it hits the whole board. It lies in no cell and lives for one command.</summary>
public sealed class TwoStarLightningView : SuperElementBaseView
{
    private BonusStarElementView m_firstStar = null!, m_secondStar = null!;

    public void Initialize(BonusStarElementView firstStar, BonusStarElementView secondStar) => (m_firstStar, m_secondStar) = (firstStar, secondStar);

    public override int GetStarBonusPoints() => 0;

    public override void Kill(CellView.KillEnemyParams request)
    {
        if (m_firstStar == null || m_secondStar == null)
            throw new InvalidOperationException("Object initialization is required");
        GameControllerBase.TaskManager.AddTask(new CombineAndBlowUpTwoBonusStarsTask(m_firstStar, m_secondStar));
        GameFieldController board = GameControllerBase.GameFieldController;
        board.CreatePassageAcrossField((_, row, column) => PrepareToKill(row, column));
        foreach (GameElementBaseView ended in (GameElementBaseView[])[m_firstStar, m_secondStar, this])
            board.Stats.MoveToDestroyed(ended.ElementModel.StatisticsKey);

        // The stars themselves stay until they have melted.
        ((GameElementBonusStar)m_firstStar.ElementModel).Lock();
        ((GameElementBonusStar)m_secondStar.ElementModel).Lock();
        LandHits();
        Object.Destroy();
    }
}
