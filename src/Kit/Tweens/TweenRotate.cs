/*
 * Lends TweenVector3 the node's angles in degrees, and shifts one end by a full turn where that
 * makes an axis's way shorter.
 */
namespace Quarrowfall.Kit.Tweens;

public sealed class TweenRotate : TweenVector3
{
    private protected override Vector3 Current
    {
        get => IsGlobal ? TargetNode!.WorldRotation : TargetNode!.LocalRotation;
        set
        {
            if (IsGlobal)
                TargetNode!.WorldRotation = value;
            else
                TargetNode!.LocalRotation = value;
        }
    }

    /// <summary>From 350 to 10 degrees it goes through 360 and not back through 180.</summary>
    private protected override void Adjust(ref Vector3 from, ref Vector3 to)
    {
        for (int axis = 0; axis < 3; axis++)
        {
            // From 350 to 10 the ways are 340, 20 and 700, so from becomes -10; from 10 to 350 to
            // becomes -10. At 180 apart the tie keeps both ends.
            float straight = MathF.Abs(from[axis] - to[axis]), fromBelow = MathF.Abs(from[axis] - 360 - to[axis]), toBelow = MathF.Abs(from[axis] - (to[axis] - 360));
            if (fromBelow < straight && fromBelow < toBelow)
                from[axis] -= 360;
            else if (toBelow < straight && toBelow < fromBelow)
                to[axis] -= 360;
        }
    }
}
