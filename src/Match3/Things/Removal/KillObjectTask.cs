namespace MatchGame;

/// <summary>An element fades out after a while, without a burst, and goes.</summary>
public sealed class KillObjectTask(GameElementBaseView element, float delay) : TaskBase
{
    private const float FadeTime = 0.4f;

    private TweenLeg? leg;

    public override void Run()
    {
        if (delay > 0)
            leg = Tween.Leg(element, delay).OnComplete(Fade).Start();
        else
            Fade();
    }

    private void Fade()
    {
        element.ElementModel = null!;
        float start = element.m_Background.Alpha;
        leg = Tween.Leg(element, FadeTime).OnUpdate(progress => element.m_Background.Alpha = start * (1 - progress)).OnComplete(() =>
        {
            if (element != null)
                element.Object.Destroy();
            ReportAndComplete();
        }).Start();
    }

    /// <summary>Ends the waiting, and then the fading that it begins.</summary>
    public override void ForceStop()
    {
        leg?.Finish();
        leg?.Finish();
    }
}
