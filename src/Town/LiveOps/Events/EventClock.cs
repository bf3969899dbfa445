using System.Globalization;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>Remembers for each event the latest time that this device has shown, so that an event doesn't last longer for setting the clock back.</summary>
public static class EventClock
{
    /// <summary>Seconds since 1970 as the player's own clock shows them.</summary>
    public static long Now => Seconds(World.Current.Clock.LocalNow);

    public static int SecondsLeft(GameEventModel model) => (int)(model.EndDate - Seconds(FraudBlocking(model.EventId, World.Current.Clock.LocalNow)));

    /// <summary>The given time, or the latest known one when that is later.</summary>
    public static DateTime FraudBlocking(string eventId, DateTime now)
    {
        if (long.TryParse(Preferences.GetText(eventId), NumberStyles.Integer, CultureInfo.InvariantCulture, out long stored) && Decode(stored) is { } known && now <= known)
            return known;
        Preferences.Set(eventId, DateTime.SpecifyKind(now, DateTimeKind.Local).ToBinary().ToString(CultureInfo.InvariantCulture));
        return now;
    }

    public static void Forget(string eventId) => Preferences.Delete(eventId);

    private static long Seconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Null for a number that is no time.</summary>
    private static DateTime? Decode(long stored)
    {
        try
        {
            return DateTime.FromBinary(stored);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
