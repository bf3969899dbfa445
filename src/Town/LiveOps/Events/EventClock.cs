namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>Remembers for each event the latest time that this device has shown, so that an event doesn't last longer for setting the clock back.</summary>
public static class EventClock
{
    /// <summary>Seconds since 1970 as the player's own clock shows them.</summary>
    public static long Now => Seconds(GameClock.Current.Now);

    public static int SecondsLeft(GameEventModel model) => (int)(model.EndDate - Note(model));

    /// <summary>The same as <see cref="Now"/>, but never earlier than what was noted for the event.</summary>
    public static long NowFor(GameEventModel model) => Known(model.EventId) is { } known ? Math.Max(Seconds(known), Now) : Now;

    /// <summary>Notes for an event how late it is, and answers it. What was noted when the event was held before goes.</summary>
    public static long Note(GameEventModel model)
    {
        foreach (string earlier in model.EarlierIds)
            Preferences.Delete(KeyOf(earlier));
        return Seconds(FraudBlocking(model.EventId, GameClock.Current.Now));
    }

    /// <summary>The player has seen the event end.</summary>
    public static void NoteEnd(GameEventModel model) => FraudBlocking(model.EventId, DateTime.UnixEpoch.AddSeconds(model.EndDate));

    /// <summary>The given time, or the latest known one when that is later.</summary>
    public static DateTime FraudBlocking(string eventId, DateTime now)
    {
        if (Known(eventId) is { } known && now <= known)
            return known;
        Preferences.Set(KeyOf(eventId), DeviceTime.Write(now));
        return now;
    }

    private static long Seconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Null without a note, and for one that is no time.</summary>
    private static DateTime? Known(string eventId) => DeviceTime.Read(Preferences.GetText(KeyOf(eventId), missing: Preferences.GetText(eventId)));

    /// <summary>An event may be called like a setting of the device. Earlier versions noted its time under the bare id.</summary>
    private static string KeyOf(string eventId) => $"event {eventId}";
}
