using System.Globalization;

namespace Game;

/// <summary>Times as saves and the publisher's records hold them: "12/31/2026 23:59:59".</summary>
public static class RegionalTime
{
    private const string Format = "MM/dd/yyyy HH:mm:ss";

    public static string Write(DateTime time) => time.ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>The first moment of 1970 for what is no time.</summary>
    public static DateTime Read(string? text) => DateTime.TryParseExact(text, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime time) ? time : DateTime.UnixEpoch;
}
