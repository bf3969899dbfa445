namespace MatchGame;

/// <summary>The magic dust that the level has paid so far. Every gain flies in; in magic time they come too fast for that, and the number itself runs and grows.</summary>
public sealed class MagicDustUIFormatter : Component
{
    private const float GrowthOfGain = 0.03f, LargestSize = 1.45f, RunTime = 0.4f, Beat = 0.12f, ResizeTime = 0.2f;

    [Setting] private Label m_points = null!;
    [Setting] private FlyInNumbers m_rootEffect = null!;

    private Tween? running;
    private int shown;
    private float size = 1;

    public void UpdatePoints(int oldValue, int newValue)
    {
        if (newValue > oldValue && MatchLogic.Instance.IsMagicTime)
            Grow(newValue);
        else if (newValue > oldValue)
            m_rootEffect.Add($"+{newValue - oldValue}", () => Show(newValue));
        else
            Begin(newValue);
    }

    private void Begin(int points)
    {
        running?.Stop();
        Resize(1);
        Show(points);
    }

    private void Grow(int points)
    {
        Resize(MathF.Min(size + GrowthOfGain, LargestSize));
        running?.Stop();
        running = Tween.Value(RunTime).From(shown).To(points).OnUpdate(value => Show((int)MathF.Round(value))).Start();
        Tween.PunchScale(m_points, new(Beat, Beat, 0), RunTime).Start();
    }

    private void Resize(float to)
    {
        size = to;
        Tween.Scale(this, ResizeTime).To(size, size).Start();
    }

    private void Show(int points)
    {
        shown = points;
        m_points.Text = points.ToString();
    }
}
