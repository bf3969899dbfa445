/*
 * Shows a hit that GameElementIceView.TryKill has already taken off the model.
 */
namespace MatchGame;

/// <summary>Ice cracks, or sets its element free.</summary>
public sealed class DowngradeIceTask(GameElementIceView ice) : HitTask(ice, $"ice_{ice.IceModel.Level}", "IceLevelDown")
{
    /// <summary>
    /// Copied at creation, as further hits may lower the model before this runs.
    /// </summary>
    private readonly IceModel.IceLevels m_iceLevel = ice.IceModel.Level;

    protected override void ShowResult()
    {
        if (m_iceLevel != IceModel.IceLevels.Kill)
        {
            ice.ShowLevel(m_iceLevel);
            return;
        }
        // Must precede the destruction, because the element's node hangs below the ice.
        ice.ReleaseObject();
        ice.DestroyGameObject();
    }
}
