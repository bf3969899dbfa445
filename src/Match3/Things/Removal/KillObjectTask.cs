/*
 * Run waits out the delay as a tween leg, or goes straight to Fade when it is zero or less; the
 * task reports only after the fade.
 */
namespace MatchGame;

/// <summary>An element fades out after a while, without a burst, and goes.</summary>
public sealed class KillObjectTask(GameElementBaseView element, float delay) : TaskBase
{
    private const float FadeTime = 0.4f;

    public override void Run()
    {
        if (delay > 0)
            m_currentLeg = Tween.Leg(element, delay).OnComplete(Fade).Start();
        else
            Fade();
    }

    private void Fade()
    {
        // The element has no model from here on, though its picture stays until the fade ends.
        element.ElementModel = null!;
        float start = element.m_Background.Alpha;
        m_currentLeg = Tween.Leg(element, FadeTime).OnUpdate(progress => element.m_Background.Alpha = start * (1 - progress)).OnComplete(() =>
        {
            if (element != null)
                element.Object.Destroy();
            ReportAndComplete();
        }).Start();
    }
}
