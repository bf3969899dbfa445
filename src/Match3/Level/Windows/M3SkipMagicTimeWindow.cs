namespace MatchGame;

/// <summary>One button that cuts magic time short.</summary>
public sealed class M3SkipMagicTimeWindow : Component
{
    [Setting] private LumoUISimpleButton _skipMagicTimeButton = null!;

    public void Init(Action forceFinishMagicTime) => _skipMagicTimeButton.NotFsmAction = forceFinishMagicTime;
}
