namespace Quarrowfall.Town.Land.Popups;

/// <summary>Over the head of somebody who speaks in a dialogue: what he feels.</summary>
public sealed class PopupEmotion : Popup
{
    [Setting] private Label m_Emotion = null!;

    protected override int Order => PopupOrder.Emotion;

    public void Show(DialogMessage.MessageEmotion emotion)
    {
        m_Emotion.Text = emotion switch
        {
            DialogMessage.MessageEmotion.Exclamation => "!!!",
            DialogMessage.MessageEmotion.Question => "???",
            DialogMessage.MessageEmotion.SwearWords => "#%$!",
            _ => "•••",
        };
        Show();
    }
}
