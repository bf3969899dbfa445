namespace MatchGame;

/// <summary>A quarter of a clock's dial. Its animator tells when it has opened or closed.</summary>
public sealed class ClockElementItem : Component
{
    [Setting] public Animator _itemAnimator = null!;

    private Action? onTurned;

    public void Turn(bool opens, Action turned)
    {
        onTurned = turned;
        _itemAnimator.SetTrigger(opens ? "Open" : "Close");
    }

    /// <summary>Stands open from the beginning.</summary>
    public void ForceOpenItem() => _itemAnimator.SetTrigger("ForceOpen");

    public void AnimationOpenTrigger() => EndTurn();

    public void AnimationCloseTrigger() => EndTurn();

    private void EndTurn()
    {
        Action? turned = onTurned;
        onTurned = null;
        turned?.Invoke();
    }
}
