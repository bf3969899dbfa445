namespace MatchGame;

/// <summary>The magic dust that the level has paid so far; every gain flies in.</summary>
public sealed class MagicDustUIFormatter : Component
{
    [Setting] private Label m_points = null!;
    [Setting] private FlyInNumbers m_rootEffect = null!;

    public void UpdatePoints(int oldValue, int newValue)
    {
        if (newValue > oldValue)
            m_rootEffect.Add($"+{newValue - oldValue}", () => Show(newValue));
        else
            Show(newValue);
    }

    private void Show(int points) => m_points.Text = points.ToString();
}
