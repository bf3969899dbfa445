namespace Citizens;

/// <summary>Shows over somebody's head what he wants. He wants one thing at a time.</summary>
public sealed class PopupDesireTouch : TouchPopup
{
    [Setting] private Image m_DesiredObjectIcon = null!;

    /// <summary>How many are missing, where several are.</summary>
    [Setting] private Label m_count = null!;

    /// <summary>What is shown; null while nothing is.</summary>
    public object? Desire { get; private set; }

    /// <summary>How many others wish for something too and lie behind.</summary>
    private int number;

    protected override int Order => PopupOrder.Help(number);

    /// <summary>Shows a wish, or what has changed of it.</summary>
    public void Show(object desire, Sprite? picture, string count, int place, Action tapped)
    {
        number = place;
        SetOrder(Order);
        m_DesiredObjectIcon.Sprite = picture;
        m_count.Text = count;
        SetCallback(tapped);
        if (Desire == desire)
            return;
        Desire = desire;
        Show();
    }

    /// <summary>Leaves what somebody else has him show.</summary>
    public void Hide(object desire)
    {
        if (Desire == desire)
            Hide();
    }

    public override void Hide()
    {
        Desire = null;
        base.Hide();
    }
}
