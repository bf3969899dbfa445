namespace MatchGame;

/// <summary>Shows a carpet losing a level, or going.</summary>
public sealed class KillCarpetTask : TaskBase
{
    private readonly CarpetView m_carpetView;
    private readonly CarpetModel.CarpetLevels m_carpetLevel;
    private readonly CarpetModel.CarpetStates m_carpetState;

    public KillCarpetTask(CarpetView carpetView)
    {
        m_carpetView = carpetView;
        m_carpetLevel = carpetView.m_CarpetModel.Level;
        m_carpetState = carpetView.m_CarpetModel.State;
        DebugParams = $"{m_carpetLevel} | {m_carpetState}";
    }

    public override void Run()
    {
        if (m_carpetView != null)
            Show();
        ReportAndComplete();
    }

    private void Show()
    {
        string effect = m_carpetState == CarpetModel.CarpetStates.Kill ? "carpet_kill" : $"carpet_{m_carpetLevel}";
        GameControllerBase.EffectController.Show(effect, m_carpetView.Node.WorldPosition, GameControllerBase.EffectManager.m_effectsFieldRoot);
        if (m_carpetState == CarpetModel.CarpetStates.Kill)
        {
            string key = GameFieldControllerStatsKeyGenerator.GenerateKey(m_carpetLevel);
            GameControllerBase.TargetController.UpdateLogicStateTargets(key);
            GameControllerBase.TargetController.UpdateViewStateTargets(key);
            m_carpetView.Object.Destroy();
        }
        else
        {
            m_carpetView.SetImage(m_carpetLevel);
        }
        SoundsAdapter.PlaySound("CarpetLevelDown");
    }
}
