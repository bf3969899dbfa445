namespace Citizens;

/// <summary>One of the people stands still while he talks, and bounces when he is tapped.</summary>
public sealed class ScenarioCitizenTalkController(ScenarioCitizen citizen, PopupTalkTouch bubble) : TalkController(citizen, bubble)
{
    private const string BounceTag = "bounce";
    private const float BounceTime = 0.075f, ReturnTime = 0.1f;

    private static readonly Vector3 Stretched = new(0.7f, 1.1f, 1);

    public override void Bounce()
    {
        Tween.Stop(citizen, BounceTag);
        Tween.Scale(citizen, BounceTime).To(Stretched).Tags(BounceTag).OnComplete(() => Tween.Scale(citizen, ReturnTime).To(Vector3.One).Tags(BounceTag).Start()).Start();
    }

    public override void ShutUp()
    {
        if (!IsTalking)
            return;
        base.ShutUp();
        citizen.MoveLogic.ShutUp();
    }

    protected override void Say(string phrase, Action? onEnd)
    {
        base.Say(phrase, onEnd);
        citizen.MoveLogic.Talk(PhraseDemonstrationDuration);
    }
}
