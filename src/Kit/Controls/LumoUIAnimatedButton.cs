namespace Quarrowfall.Kit.Controls;

/// <summary>How a button comes and goes.</summary>
public interface ILumoUIButtonAnimator
{
    void Show();
    void Hide(bool destroy);
}

/// <summary>A button that comes and goes with an animation of its own.</summary>
public class LumoUIAnimatedButton : LumoUISimpleButton
{
    public ILumoUIButtonAnimator Animator => Get<ILumoUIButtonAnimator>()!;
}
