namespace MatchGame;

/// <summary>A carpet under a cell; each hit on the cell wears it down by a level.</summary>
public sealed class CarpetView : Component
{
    [Setting] public Image m_LevelImage = null!;

    /// <summary>One picture for each level, the last layer first.</summary>
    [Setting] public Sprite[] m_AllLevelsImages = [];

    public CarpetModel m_CarpetModel { get; set; } = null!;

    /// <summary>The task that shows the last hit.</summary>
    public KillCarpetTask? KillTask { get; private set; }

    protected override void OnStarted() => SetImage(m_CarpetModel.Level);

    public void SetImage(CarpetModel.CarpetLevels level) =>
        m_LevelImage.Sprite = m_AllLevelsImages[Math.Clamp((int)level, 1, m_AllLevelsImages.Length) - 1];

    /// <summary>Takes a hit; true when it was the last.</summary>
    public bool TryKill(CellView.KillEnemyParams request)
    {
        // Of several hits in one batch only the last is shown.
        if (KillTask is { } earlier)
            GameControllerBase.TaskManager.RemoveTask(earlier.ID);

        GameFieldControllerStats stats = GameControllerBase.GameFieldController.Stats;
        if (m_CarpetModel.State != CarpetModel.CarpetStates.Kill)
            stats.MoveToDestroyed(GameFieldControllerStatsKeyGenerator.GenerateKey(m_CarpetModel.Level));
        m_CarpetModel.DowngradeCarpetLevel();
        bool isGone = m_CarpetModel.State == CarpetModel.CarpetStates.Kill;
        if (!isGone)
            stats.AddFieldElementStats(GameFieldControllerStatsKeyGenerator.GenerateKey(m_CarpetModel.Level));

        KillTask = new(this);
        GameControllerBase.TaskManager.AddTask(KillTask);
        request.Record(KillTask);
        return isGone;
    }
}
