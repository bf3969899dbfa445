/*
 * Turns both hands on every update to match the local time of the world's clock.
 */
namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Two hands that show the player his own time.</summary>
public sealed class ClockFace : Component
{
    private const float Round = 360, MinutesOfHour = 60, HoursOfRound = 12;

    [Setting] private Node hour = null!;
    [Setting] private Node minute = null!;

    protected override void OnUpdate()
    {
        DateTime now = World.Current.Clock.LocalNow;
        float minutes = now.Minute / MinutesOfHour;
        minute.LocalRotation = new(0, 0, -Round * minutes);
        // At 15:30 this gives -465 degrees, the same position as -105, halfway between three and
        // four.
        hour.LocalRotation = new(0, 0, -Round * (now.Hour + minutes) / HoursOfRound);
    }
}
