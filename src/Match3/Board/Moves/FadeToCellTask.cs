namespace MatchGame;

/// <summary>
/// An element that has changed its cell fades out at its old place, and in at the new one, with all that belongs to it.
/// </summary>
public abstract class FadeToCellTask(CellView from, Vector3 newPosition, float fadeSeconds, float delay) : TaskBase
{
    private OpacityGroup[] fading = [];

    public override void Run()
    {
        if (!from.IsCellEmpty)
        {
            from.ElementView.StopElasticMove(isForce: true);
            fading = [.. from.ElementView.VisibleObjects.Select(static part => part.Add<OpacityGroup>())];
        }
        if (delay > 0)
            m_currentLeg = Tween.Leg(from, delay).OnComplete(FadeOut).Start();
        else
            FadeOut();
    }

    private void FadeOut() => Fade(1, 0, () =>
    {
        if (!from.IsCellEmpty)
        {
            from.ElementView.Node.LocalPosition = newPosition;

            // What stays with the element follows it.
            from.ElementView.StopElasticMove(isForce: true);
        }
        Fade(0, 1, Finish);
    });

    private void Fade(float start, float end, Action onEnd) =>
        m_currentLeg = Tween.Leg(from, fadeSeconds).OnUpdate(progress =>
        {
            foreach (OpacityGroup group in fading)
                if (group != null)
                    group.Alpha = float.Lerp(start, end, progress);
        }).OnComplete(onEnd).Start();

    private void Finish()
    {
        foreach (OpacityGroup group in fading)
            if (group != null)
                group.Destroy();
        if (!from.IsCellEmpty)
            from.ElementView.StartElasticMove();
        Report();
    }
}

/// <summary>One element of a shuffled board.</summary>
public sealed class ShuffleElementTask(CellView from, Vector3 newPosition, float delay) : FadeToCellTask(from, newPosition, 0.73f, delay);

/// <summary>One of the two elements that the swap booster exchanges.</summary>
public sealed class SwapBonusTask(CellView from, Vector3 newPosition) : FadeToCellTask(from, newPosition, 1, delay: 0);
