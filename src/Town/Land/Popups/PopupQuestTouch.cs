namespace Quarrowfall.Town.Land.Popups;

/// <summary>The bubble of a quest over whoever gives it: a star, and how many of the quest's levels are won.</summary>
public sealed class PopupQuestTouch : TouchPopup
{
    [Setting] private SceneObject m_StarSprite = null!;
    [Setting] private Label m_LevelsCount = null!;

    /// <summary>Shown when the quest is won and the bubble waits for a tap.</summary>
    [Setting] private SceneObject m_particles = null!;

    protected override int Order => PopupOrder.Quest;

    /// <summary>Where the stars of the won levels fly to.</summary>
    public Node PrizeTarget => m_StarSprite.Node;

    public override string FollowSign => "ui/icon_star";

    public override string FollowText => m_LevelsCount.Text;

    public void SetLevels(int done, int total)
    {
        m_LevelsCount.Text = $"{done}/{total}";
        m_particles.SetActive(done == total);
    }
}
