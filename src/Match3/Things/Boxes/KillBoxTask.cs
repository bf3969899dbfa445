/*
 * Picks effect, sound and colour from the box's state as the task is made, and changes the box's
 * picture only when HitTask calls ShowResult.
 */
namespace MatchGame;

/// <summary>A box loses a layer, or opens.</summary>
public sealed class KillBoxTask(GameElementBoxView box)
    : HitTask(box, box.Model.State == BoxModel.BoxStates.Kill ? "box_open" : $"box_{box.Model.Level}", "BoxLevelDown", box.Model.BoxColor)
{
    /// <summary>
    /// Copied now, because a later hit may change the model before ShowResult runs.
    /// </summary>
    private readonly BoxModel.BoxLevels m_boxLevel = box.Model.Level;
    private readonly BoxModel.BoxStates m_boxState = box.Model.State;

    public override string DebuInfoParams() => $"{m_boxLevel} | {m_boxState}";

    protected override void ShowResult()
    {
        if (m_boxState == BoxModel.BoxStates.Kill)
            box.Open();
        else
            box.SetImage(m_boxLevel);
    }
}
