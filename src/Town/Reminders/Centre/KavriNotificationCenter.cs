namespace Kavri.iOS;

/// <summary>Hears of notifications that come while the game runs.</summary>
public interface IKavriNotificationCenterLocalDelegate
{
    void OnLocalNotificationReceive(KavriNotification notification);
}

/// <summary>The game's side of notifications: what it asks for goes to the shelf as a text, and what is due comes back as one.</summary>
public sealed class KavriNotificationCenter : INotifications
{
    private readonly NotificationShelf shelf = new();

    /// <summary>What was due before this run isn't new to anybody's ears; it can be read among the delivered.</summary>
    public KavriNotificationCenter() => shelf.Deliver();

    /// <summary>One for each run of the game.</summary>
    public static KavriNotificationCenter CurrentCenter => Remembered<KavriNotificationCenter>.Value ??= new();

    public IKavriNotificationCenterLocalDelegate? LocalDelegate { get; set; }

    IReadOnlyList<string> INotifications.Delivered => [.. shelf.Delivered.Select(NotificationShelf.Read).Select(static come => come?.Body ?? "").Where(static text => text != "")];

    public void AddNotification(KavriNotification notification) => shelf.Add(NotificationShelf.Write(notification));

    public void Send(string id, int seconds, string title, string message, bool isSilent) =>
        AddNotification(new(id) { Title = title, Body = message, Sound = isSilent ? null : KavriNotification.Audible, TriggerInterval = seconds });

    public void Clear() => shelf.RemoveAll();

    /// <summary>Looks at the time. Whoever keeps the game awake calls it now and then.</summary>
    public void Look()
    {
        foreach (string text in shelf.Deliver())
            DidReceiveLocalNotificationReciever(text);
    }

    private void DidReceiveLocalNotificationReciever(string text)
    {
        if (NotificationShelf.Read(text) is not { } notification)
            Log.Warning($"Failed to deserialize notification, skipping. {text}");
        else if (Entity.Exists(LocalDelegate))
            LocalDelegate!.OnLocalNotificationReceive(notification);
    }
}
