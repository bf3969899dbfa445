/*
 * Lends TweenVector3 the node's place to read and write, in the world or in the parent as IsGlobal
 * says.
 */
namespace Quarrowfall.Kit.Tweens;

public sealed class TweenMove : TweenVector3
{
    private bool snaps;

    private protected override Vector3 Current
    {
        get => IsGlobal ? TargetNode!.WorldPosition : TargetNode!.LocalPosition;
        set
        {
            // Rounds all three axes, even those left free, since the whole vector is written;
            // halves go to the even number, 2.5 to 2.
            if (snaps)
                value = new(MathF.Round(value.X), MathF.Round(value.Y), MathF.Round(value.Z));
            if (IsGlobal)
                TargetNode!.WorldPosition = value;
            else
                TargetNode!.LocalPosition = value;
        }
    }

    /// <summary>Keeps to whole numbers, so that a picture isn't blurred on its way.</summary>
    public TweenMove Snap(bool snap = true)
    {
        snaps = snap;
        return this;
    }
}
