namespace MatchGame;

/// <summary>A window that shows the level's targets.</summary>
public abstract class Match3GameFormattersWindow : Component
{
    [Setting] private TargetUIFormatter[] m_targets = [];

    protected void ShowTargets() => GameControllerBase.TargetController.ShowTargets(m_targets);

    protected override void OnDisabled() => Array.ForEach(m_targets, static target => target.Clear());
}
