using System.Globalization;

namespace Kavri;

/// <summary>A message that comes at its time, as the notification centre takes it and gives it back.</summary>
/// <param name="Identifier">Tells it apart from the others.</param>
public sealed record KavriNotification(string Identifier)
{
    /// <summary>What the system makes of a notification that names no sound.</summary>
    public const string Audible = "default";

    private const string TimeInterval = "TimeIntervalTrigger";

    public string? Title { get; init; }
    public string? Body { get; init; }

    /// <summary>Null for a silent one.</summary>
    public string? Sound { get; init; }

    /// <summary>Seconds from now on.</summary>
    public long TriggerInterval { get; init; }

    /// <summary>When it is due, in seconds since 1970; known only after the centre has taken it.</summary>
    public double FireDate { get; init; }

    /// <summary>Null while it waits.</summary>
    public double? DeliveryDate { get; init; }

    /// <summary>Whole numbers and dates are texts there, and what isn't known is left out.</summary>
    public Table DictionaryDescription()
    {
        Table trigger = new() { ["triggerType"] = TimeInterval, ["triggerRepeatable"] = "NO", ["triggerTimeInterval"] = Text(TriggerInterval) };
        if (FireDate > 0)
            trigger["fireDate"] = Text(FireDate);
        Table description = new() { ["identifier"] = Identifier, ["sound"] = Sound, ["trigger"] = trigger };
        if (Title != null)
            description["title"] = Title;
        if (Body != null)
            description["body"] = Body;
        if (DeliveryDate is { } delivered)
            description["deliveryDate"] = Text(delivered);
        return description;
    }

    /// <summary>Null for what is no notification.</summary>
    public static KavriNotification? ObjectFromDictionary(Table? description) =>
        description?["identifier"] is not string identifier || description.Inner("trigger") is not { } trigger || trigger.Text("triggerType") != TimeInterval ? null : new(identifier)
        {
            Title = description["title"] as string,
            Body = description["body"] as string,
            Sound = description.ContainsKey("sound") ? description["sound"] as string : Audible,
            TriggerInterval = (long)trigger.Double("triggerTimeInterval"),
            FireDate = trigger.Double("fireDate"),
            DeliveryDate = description.ContainsKey("deliveryDate") ? description.Double("deliveryDate") : null,
        };

    private static string Text(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}
