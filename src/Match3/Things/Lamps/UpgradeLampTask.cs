/*
 * Shows the grade that the lamp's model reached just before the task was created.
 */
namespace MatchGame;

/// <summary>A lamp gets brighter, or dark again.</summary>
public sealed class UpgradeLampTask(GameElementLampView lamp) : HitTask(lamp, lamp.LampModel.IsFull ? "lamp_full" : "lamp_upgrade", "LampLevelUP")
{
    /// <summary>
    /// Kept because the model may move on before this is shown.
    /// </summary>
    private readonly GameElementLamp.LampGrades m_grade = lamp.LampModel.CurrentGrade;

    protected override void ShowResult() => lamp.ShowGrade(m_grade);
}
