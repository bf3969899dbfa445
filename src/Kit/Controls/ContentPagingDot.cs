namespace Quarrowfall.Kit.Controls;

/// <summary>Stands for a page below a row of pages, and leads to it.</summary>
public sealed class ContentPagingDot : Component
{
    [Setting] public LumoUISimpleButton m_Button = null!;

    /// <summary>Shown while its page is.</summary>
    [Setting] public SceneObject m_SelectedSprite = null!;
}
