using Quarrowfall.Town.Land.Popups;

namespace Citizens;

/// <summary>Shows over somebody's head what he needs.</summary>
public sealed class PopupHelpDesireTouch : TouchPopup
{
    [Setting] private Image m_DesiredObjectIcon = null!;

    public void SetIcon(string picture) => m_DesiredObjectIcon.Sprite = Resources.Load<Sprite>(picture);
}
