namespace Citizens;

/// <summary>Lets somebody say something: the bubble stays for a while, and a new phrase takes the old one's place.</summary>
/// <param name="speaker">Whoever goes takes what he says with him.</param>
public class TalkController(Component speaker, PopupTalkTouch bubble)
{
    protected const float PhraseDemonstrationDuration = 5;
    private const float PhraseHideAnimationDuration = 0.33f;

    private Routine? talk;
    private Action? said;

    public bool IsTalking { get; private set; }

    /// <summary>The phrase has only just come, and a double click mustn't pass over it; or the bubble goes, and what was said now couldn't be read.</summary>
    public bool IsChanging { get; private set; }

    /// <summary>A tap on the speaker or on what he says.</summary>
    public event Action? Clicked;

    /// <summary>The bubble begins to go.</summary>
    public event Action? Muted;

    public void OnClick() => Clicked?.Invoke();

    public void TalkOnClick(string phrase) => Say(phrase, null);

    /// <summary>Says what nobody has asked for.</summary>
    /// <param name="onEnd">Runs when it was said, or the player does something else.</param>
    public void ShowConditionPhrase(string phrase, Action onEnd) => Say(phrase, onEnd);

    /// <summary>Shows that a tap was felt.</summary>
    public virtual void Bounce()
    {
    }

    public virtual void ShutUp()
    {
        if (!IsTalking)
            return;
        talk?.Stop();
        talk = speaker.Run(Hide());
    }

    protected virtual void Say(string phrase, Action? onEnd)
    {
        said = onEnd ?? said;
        bubble.SetCallback(OnClick);
        bubble.Say(phrase);
        talk?.Stop();
        IsChanging = true;
        // It may still be on its way out.
        if (!IsTalking)
            bubble.Hide();
        bubble.Show();
        IsTalking = true;
        talk = speaker.Run(Stay());
    }

    private IEnumerator<Wait> Stay()
    {
        yield return Wait.Seconds(Touch.DoubleClick);
        IsChanging = false;
        yield return Wait.Seconds(PhraseDemonstrationDuration - Touch.DoubleClick);
        yield return Wait.For(Hide());
    }

    private IEnumerator<Wait> Hide()
    {
        IsTalking = false;
        IsChanging = true;
        Muted?.Invoke();
        bubble.AnimateDisappear();
        yield return Wait.Seconds(PhraseHideAnimationDuration);
        IsChanging = false;
        bubble.Hide();
        Action? end = said;
        said = null;
        end?.Invoke();
    }
}
