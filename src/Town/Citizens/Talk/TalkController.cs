namespace Citizens;

/// <summary>Lets one of the people say something: he stands still, the bubble stays for a while, and a new phrase takes the old one's place.</summary>
public sealed class ScenarioCitizenTalkController(ScenarioCitizen citizen, PopupTalkTouch bubble)
{
    private const float PhraseDemonstrationDuration = 5, PhraseHideAnimationDuration = 0.33f;

    // How he bounces when he is tapped.
    private const float BounceTime = 0.075f, ReturnTime = 0.1f;
    private static readonly Vector3 Stretched = new(0.7f, 1.1f, 1);

    private Routine? silence;

    public bool IsTalking { get; private set; }

    /// <summary>The bubble begins to go.</summary>
    public event Action? Muted;

    public void TalkOnClick(string phrase)
    {
        bubble.Say(phrase);
        bubble.Show();
        IsTalking = true;
        silence?.Stop();
        silence = citizen.Run(FallSilent());
        citizen.MoveLogic.Talk(PhraseDemonstrationDuration);
        Tween.Stop(citizen, "bounce");
        Tween.Scale(citizen, BounceTime).To(Stretched).Tags("bounce").OnComplete(() => Tween.Scale(citizen, ReturnTime).To(Vector3.One).Tags("bounce").Start()).Start();
    }

    public void ShutUp()
    {
        if (!IsTalking)
            return;
        silence?.Stop();
        silence = citizen.Run(Hide());
        citizen.MoveLogic.ShutUp();
    }

    private IEnumerator<Wait> FallSilent()
    {
        yield return Wait.Seconds(PhraseDemonstrationDuration);
        yield return Wait.For(Hide());
    }

    private IEnumerator<Wait> Hide()
    {
        IsTalking = false;
        Muted?.Invoke();
        bubble.AnimateDisappear();
        yield return Wait.Seconds(PhraseHideAnimationDuration);
        bubble.Hide();
    }
}
