namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>Remembers for each event the latest time that this device has shown, so that an event doesn't last longer for setting the clock back.</summary>
public static class EventClock
{
    /// <summary>An event may be called like a setting of the device. Earlier versions noted its time under the bare id.</summary>
    private const string Prefix = "event ";

    /// <summary>Seconds since 1970 as the player's own clock shows them.</summary>
    public static long Now => Seconds(GameClock.Current.Now);

    public static int SecondsLeft(GameEventModel model) => (int)(model.EndDate - Note(model));

    /// <summary>The same as <see cref="Now"/>, but never earlier than what was noted for the event.</summary>
    public static long NowFor(GameEventModel model) => Known(model.EventId) is { } known ? Math.Max(Seconds(known), Now) : Now;

    /// <summary>Notes for an event how late it is, and answers it.</summary>
    public static long Note(GameEventModel model)
    {
        ForgetFarFrom(model);
        return Seconds(FraudBlocking(model.EventId, GameClock.Current.Now));
    }

    /// <summary>What was noted long before an event goes, and what a clock that was ahead has noted for times to come.</summary>
    public static void ForgetFarFrom(GameEventModel model)
    {
        foreach (string key in Preferences.Keys.Where(key => key.StartsWith(Prefix, StringComparison.Ordinal) && model.IsFarFrom(key[Prefix.Length..])))
            Preferences.Delete(key);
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

    /// <summary>Null without a note, for one that is no time, and when the web has told the time: it knows better than whatever this device has shown.</summary>
    private static DateTime? Known(string eventId) =>
        GameClock.Current.IsFromWeb ? null : DeviceTime.Read(Preferences.GetText(KeyOf(eventId), missing: Preferences.GetText(eventId)));

    private static string KeyOf(string eventId) => Prefix + eventId;
}
