/*
 * Lends TweenVector3 the node's LocalScale, whatever IsGlobal says.
 */
namespace Quarrowfall.Kit.Tweens;

public sealed class TweenScale : TweenVector3
{
    private protected override Vector3 Current { get => TargetNode!.LocalScale; set => TargetNode!.LocalScale = value; }
}
