namespace MatchGame;

/// <summary>One end of a pair of portals.</summary>
public sealed class PortalView : Component
{
    /// <summary>Elements pass below it as they go in or come out.</summary>
    [Setting] public SceneObject m_root = null!;

    public PortalModel m_PortalModel { get; set; } = null!;
}
