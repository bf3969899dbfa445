namespace Quests;

/// <summary>All that can be achieved, how far the player is, and what it brings him.</summary>
public sealed class AchievementsWindow : WindowLumoUI
{
    public const string WindowName = "AchievementsWindow";

    [Setting] private ScrollView m_scroll = null!;

    protected override void OnEnabled()
    {
        new GameAchievementManager(State.Player).UpdateStatus();
        ScrollContent!.Node.DestroyChildren();
        foreach (GameAchievement achievement in GameAchievementConfig.Instance.Achievements)
            CreateItem().Get<AchievementsItemLumoUI>()!.Show(achievement);
        m_scroll.Position = Vector2.UnitY;
    }
}
