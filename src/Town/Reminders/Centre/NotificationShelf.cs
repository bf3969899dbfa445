using System.Text.Json;

namespace Kavri;

/// <summary>
/// Takes the place of a system's own service, which speaks in texts of JSON: keeps on the disk what waits for its time and what has come,
/// so that it also comes due while the game is closed.
/// </summary>
internal sealed class NotificationShelf
{
    private const string PendingKey = "pending", DeliveredKey = "delivered";

    private readonly Prefs.Data store = Prefs.Load("notifications", temporary: true);
    private readonly List<KavriNotification> pending, delivered;

    public NotificationShelf()
    {
        pending = Load(PendingKey);
        delivered = Load(DeliveredKey);
    }

    public IReadOnlyList<string> Delivered => delivered.ConvertAll(Write);

    private static double Now => GameClock.Current.RealTime;

    /// <summary>Takes the place of one with the same name.</summary>
    public void Add(string notification)
    {
        if (Read(notification) is not { } added)
            return;
        pending.RemoveAll(waiting => waiting.Identifier == added.Identifier);
        pending.Add(added with { FireDate = Now + added.TriggerInterval });
        Save();
    }

    public void RemoveAll()
    {
        if (pending.Count + delivered.Count == 0)
            return;
        pending.Clear();
        delivered.Clear();
        Save();
    }

    /// <summary>Takes out what is due by now, the first first.</summary>
    public IReadOnlyList<string> Deliver()
    {
        double now = Now;
        KavriNotification[] due = [.. pending.Where(waiting => waiting.FireDate <= now).OrderBy(static waiting => waiting.FireDate).Select(waiting => waiting with { DeliveryDate = now })];
        if (due.Length == 0)
            return [];
        pending.RemoveAll(waiting => waiting.FireDate <= now);
        delivered.AddRange(due);
        Save();
        return Array.ConvertAll(due, Write);
    }

    /// <summary>Null for what is no notification.</summary>
    internal static KavriNotification? Read(string text)
    {
        try
        {
            return KavriNotification.ObjectFromDictionary(JsonHelper.Parse(text) as Table);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    internal static string Write(KavriNotification notification) => JsonHelper.Write(notification.DictionaryDescription());

    private List<KavriNotification> Load(string key) =>
        [.. (store.Get<List<object?>>(key, null) ?? []).OfType<string>().Select(Read).OfType<KavriNotification>()];

    private void Save()
    {
        store.Set(PendingKey, new List<object?>(pending.Select(Write)));
        store.Set(DeliveredKey, new List<object?>(delivered.Select(Write)));
        store.Save();
    }
}
