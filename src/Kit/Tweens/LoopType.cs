namespace Quarrowfall.Kit.Tweens;

/// <summary>What a tween does at the end of a run.</summary>
public enum LoopType
{
    None,
    Loop,
    PingPong,
}
