namespace MatchGame;

/// <summary>One button that cuts magic time short.</summary>
public sealed class M3SkipMagicTimeWindow : Component
{
    [Setting] private Button _skipMagicTimeButton = null!;

    public void Init(Action forceFinishMagicTime)
    {
        _skipMagicTimeButton.Click.Clear();
        _skipMagicTimeButton.Click.Add(forceFinishMagicTime);
    }
}
