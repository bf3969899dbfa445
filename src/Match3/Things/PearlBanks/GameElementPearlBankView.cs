namespace MatchGame;

/// <summary>A shell full of pearls. As long as a target asks for them, every hit sends one there; the empty shell breaks.</summary>
public sealed class GameElementPearlBankView : GameElementBaseView
{
    /// <summary>The pearls that can be seen; a shell may hold more.</summary>
    [Setting] public SceneObject[] m_pearls = [];

    public GameElementPearlBank PearlBankModel => (GameElementPearlBank)ElementModel;

    public override void Init() => UpdateViewPearlsCount();

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        TargetController targets = GameControllerBase.TargetController;
        if (!targets.TryFindOpenTarget(PearlBankModel.StatisticsKey, out TargetController.TargetType slot))
            return false;
        PearlBankModel.DownGradeLogicCount();
        GameControllerBase.GameFieldController.Stats.AddDestroyElementStats("FlyPearl");
        ShowHit(new FlyPearlTask(this, targets.GetTargetTransform(slot)), request);
        return PearlBankModel.LogicPearlCount == 0;
    }

    /// <summary>Takes a pearl out of the shell, to fly.</summary>
    public SceneObject TakePearl()
    {
        int place = Math.Min(PearlBankModel.ViewPearlCount, m_pearls.Length) - 1;
        SceneObject pearl = m_pearls[place].Clone(Node.Parent);
        pearl.Node.WorldPosition = m_pearls[place].Node.WorldPosition;
        PearlBankModel.DownGradeViewCount();
        UpdateViewPearlsCount();
        return pearl;
    }

    /// <summary>Only its pearls fly.</summary>
    protected override void FlyToGoal(CellView.KillEnemyParams request)
    {
    }

    private void UpdateViewPearlsCount()
    {
        for (int i = 0; i < m_pearls.Length; i++)
            m_pearls[i].SetActive(i < PearlBankModel.ViewPearlCount);
    }
}
