namespace MatchGame;

/// <summary>
/// An element that has changed its cell fades out at its old place, and in at the new one.
/// </summary>
public abstract class FadeToCellTask(CellView from, Vector3 newPosition, float fadeSeconds, Action? onStart, Action? onComplete, float delay) : TaskBase
{
    private const int Stages = 3;

    public override void Run()
    {
        onStart?.Invoke();
        if (!from.IsCellEmpty)
            from.ElementView.StopElasticMove(isForce: true);
        if (delay > 0)
            BoardTween.Delay(from.Object, ID, delay, FadeOut);
        else
            FadeOut();
    }

    private void FadeOut() => Fade(0, () =>
    {
        if (!from.IsCellEmpty)
            from.ElementView.Node.LocalPosition = newPosition;
        Fade(1, Finish);
    });

    private void Fade(float alpha, Action onEnd)
    {
        Image image = from.IsCellEmpty ? null! : from.ElementView.m_Background;
        Color start = image != null ? image.Color : Color.Black;
        BoardTween.Start(from.Object, ID, start, start.WithAlpha(alpha), fadeSeconds, color =>
        {
            if (image != null)
                image.Color = color;
        }, onEnd);
    }

    private void Finish()
    {
        onComplete?.Invoke();
        if (!from.IsCellEmpty)
            from.ElementView.StartElasticMove();
        Report();
    }

    /// <summary>Puts the element into its new cell at once.</summary>
    public override void ForceStop()
    {
        for (int stage = 0; stage < Stages; stage++)
            BoardTween.Complete(ID);
    }
}

/// <summary>One element of a shuffled board.</summary>
public sealed class ShuffleElementTask(CellView from, Vector3 newPosition, Action? onStart, Action? onComplete, float delay)
    : FadeToCellTask(from, newPosition, 0.73f, onStart, onComplete, delay);

/// <summary>One of the two elements that the swap booster exchanges.</summary>
public sealed class SwapBonusTask(CellView from, Vector3 newPosition, Action? onStart, Action? onComplete, float delay)
    : FadeToCellTask(from, newPosition, 1, onStart, onComplete, delay);
