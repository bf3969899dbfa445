namespace Quarrowfall.Kit.Tweens;

public enum TweenPathAction
{
    Activate,
    Wait,
    Move,
    Rotate,
    Scale,

    /// <summary>Starts another path of the target's object, by its name.</summary>
    Run,
}
