/*
 * Lets eased values run frame by frame until they rest and checks where they end and what they
 * pass on the way. A target may lie outside the bounds for a while, but the value returns into
 * them, and limits cap how far it gets.
 */
using Quarrowfall.Engine.Scenes;
using Pair = System.Numerics.Vector2;

namespace Quarrowfall.Kit.Tests;

public class KinematicsTests
{
    private readonly World world = new();

    /// <summary>Runs frames until the value rests; answers how many showed a change.</summary>
    private int Rest(Func<bool> update)
    {
        // Holds the number of the last frame that showed a change. 600 would mean that the value
        // still moves after ten seconds, 0 that it never did; both fail.
        int changes = 0;
        for (int i = 0; i < 600; i++)
        {
            world.Step(1 / 60.0);
            if (update())
                changes = i + 1;
        }
        Assert.InRange(changes, 1, 599);
        return changes;
    }

    [Fact]
    public void AValueIsPulledBackIntoItsBoundsAndNeverPassesItsLimits()
    {
        Kinematics.Value value = new(5);
        // The first update reports a change although the value already stands on its target.
        Assert.Equal(1, Rest(value.Update));
        value.SetBounds(0, 10);
        value.SetLimit(-1, 12);
        value.SetTarget(40);
        float furthest = 0;
        Rest(() =>
        {
            bool moved = value.Update();
            furthest = Math.Max(furthest, value.Current);
            return moved;
        });
        // The target of 40 pulls the value up to the limit of 12, from where it falls back to the
        // bound of 10.
        Assert.Equal(12, furthest);
        Assert.Equal(10, value.Current, 2);
        value.SetExactTarget(3);
        Rest(value.Update);
        Assert.Equal(3, value.Current, 2);
        // Bounds that cross have no inside, so the value settles halfway between them, at 4.
        value.SetBounds(5, 3);
        Rest(value.Update);
        Assert.Equal(4, value.Current, 2);
    }

    [Fact]
    public void APlaceIsHardToDragBeyondItsBoundsAndSpringsBack()
    {
        Kinematics.Vector2 place = new(Pair.Zero);
        place.SetTarget(new(1e9f, 0));
        Assert.Equal(1e9f, place.Target.X);
        place.Current = Pair.Zero;
        place.SetBounds(-100, 100, -50, 50);
        place.SetTarget(new(-130, 0));
        // Beyond the bounds a third of the way counts: 30 past -100 becomes 10.
        Assert.Equal(-110, place.Target.X);
        place.SetLimit(-105, 105, -50, 50);
        Assert.Equal(-120, place.MaxTargetLimit.X);
        place.SetTarget(new(-130, 20));
        // The softened target would be -110 again, but the limit stops it at -105. The 20 lies
        // within its bounds and stays.
        Assert.Equal(new(-105, 20), place.Target);
        place.SetExactTarget(new(-130, 20));
        Rest(place.Update);
        Assert.Equal(-100, place.Current.X, 1);
        Assert.Equal(20, place.Current.Y, 1);
    }

    [Fact]
    public void AnAngleTurnsThroughZero()
    {
        Kinematics.Angle angle = new(-10);
        angle.SetExactTarget(370);
        // 370 is the same direction as 10, and -10 the same as 350, so the short way leads 20
        // degrees up through zero.
        Assert.Equal(20, angle.GetDelta());
        float lowest = 360, highest = 0;
        Rest(() =>
        {
            bool moved = angle.Update();
            (lowest, highest) = (Math.Min(lowest, angle.Current), Math.Max(highest, angle.Current));
            return moved;
        });
        Assert.Equal(10, angle.Current, 2);
        // Values near both ends show that the angle wrapped at zero and did not turn back through
        // 180.
        Assert.True(lowest < 1 && highest > 350);
    }
}
