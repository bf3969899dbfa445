using Quarrowfall.Town.Land.Popups;

namespace Citizens;

/// <summary>Shows over somebody's head what he needs.</summary>
public sealed class PopupHelpDesireTouch : TouchPopup
{
    [Setting] private Image m_DesiredObjectIcon = null!;

    private int asking;

    protected override int Order => PopupOrder.Help(asking);

    /// <param name="number">How many others ask too and lie behind.</param>
    public void SetUp(string picture, int number)
    {
        m_DesiredObjectIcon.Sprite = Resources.Load<Sprite>(picture);
        asking = number;
        SetOrder(Order);
    }
}
