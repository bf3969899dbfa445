namespace Citizens;

/// <summary>What somebody in the town says, in a bubble over his head.</summary>
public sealed class PopupTalkTouch : TouchPopup
{
    [Setting] private Label m_Phrase = null!;

    protected override int Order => PopupOrder.Talk;

    public void Say(string phrase) => m_Phrase.Text = phrase;
}
