/*
 * Shows what CarpetView.TryKill has already done to the model, so it must be made after the
 * downgrade. A worn carpet gets its next picture; a finished one updates the targets and fades
 * out.
 */
namespace MatchGame;

/// <summary>Shows a carpet losing a level, or going.</summary>
public sealed class KillCarpetTask(CarpetView carpetView) : TaskBase
{
    private const float FadeTime = 0.2f;

    private readonly CarpetModel.CarpetLevels m_carpetLevel = carpetView.m_CarpetModel.Level;
    private readonly CarpetModel.CarpetStates m_carpetState = carpetView.m_CarpetModel.State;

    public override string DebuInfoParams() => $"{m_carpetLevel} | {m_carpetState}";

    public override void Run()
    {
        // The view may be destroyed before the task runs; the task must still report and complete.
        if (carpetView != null)
            Show();
        ReportAndComplete();
    }

    private void Show()
    {
        string effect = m_carpetState == CarpetModel.CarpetStates.Kill ? "carpet_kill" : $"carpet_{m_carpetLevel}";
        GameControllerBase.EffectController.Show(effect, carpetView.Node.WorldPosition, GameControllerBase.EffectManager.m_effectsFieldRoot);
        if (m_carpetState == CarpetModel.CarpetStates.Kill)
        {
            // The level stays where it was when the state turns to Kill, so a carpet worn down
            // from Level3 reports the key of Level1 here.
            string key = GameFieldControllerStatsKeyGenerator.GenerateKey(m_carpetLevel);
            GameControllerBase.TargetController.UpdateLogicStateTargets(key);
            GameControllerBase.TargetController.UpdateViewStateTargets(key);
            carpetView.Object.Add<OpacityGroup>().Leave(FadeTime, carpetView.Object.Destroy);
        }
        else
        {
            carpetView.SetImage(m_carpetLevel);
        }
        SoundsAdapter.PlaySound("CarpetLevelDown");
    }
}
