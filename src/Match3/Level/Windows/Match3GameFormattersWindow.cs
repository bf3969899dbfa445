namespace MatchGame;

/// <summary>A window that shows the level's targets.</summary>
public abstract class Match3GameFormattersWindow : Component
{
    [Setting] private TargetUIFormatter[] m_targets = [];

    protected void ShowTargets()
    {
        TargetController controller = GameControllerBase.TargetController;
        for (int i = 0; i < m_targets.Length; i++)
        {
            TargetBase? target = controller.GetTarget((TargetController.TargetType)i);
            m_targets[i].Object.SetActive(target is not null);
            if (target is not null)
                m_targets[i].Init(target);
        }
    }

    protected override void OnDisabled() => Array.ForEach(m_targets, static target => target.Clear());
}
