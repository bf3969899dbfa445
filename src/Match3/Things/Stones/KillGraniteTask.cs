/*
 * Shows the result of one granite hit, either the next cracked picture or the removal of the
 * object.
 */
namespace MatchGame;

/// <summary>Granite cracks, or falls to pieces.</summary>
public sealed class KillGraniteTask(GameElementGraniteView granite) : HitTask(granite, $"granite_{granite.GraniteModel.Level}", "GraniteLevelDown")
{
    /// <summary>
    /// Copied at creation, after the level has dropped, so a later hit can't change what this one
    /// shows.
    /// </summary>
    private readonly GraniteModel.GraniteLevels m_graniteLevel = granite.GraniteModel.Level;

    protected override void ShowResult()
    {
        if (m_graniteLevel == GraniteModel.GraniteLevels.Level_Kill)
            granite.DestroyGameObject();
        else
            granite.ShowLevel(m_graniteLevel);
    }
}
