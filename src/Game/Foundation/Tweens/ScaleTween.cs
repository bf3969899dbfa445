/*
 * Animates a node's local scale by serving it as VectorTween's current value.
 */
namespace Quarrowfall.Game.Foundation.Tweens;

public sealed class ScaleTween : VectorTween
{
    private protected override Vector3 Current
    {
        get => TargetNode!.LocalScale;
        set => TargetNode!.LocalScale = value;
    }
}
