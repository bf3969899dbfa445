using System.Globalization;

namespace Game;

/// <summary>Local times as the device's notes hold them: a number in which the zone doesn't matter.</summary>
public static class DeviceTime
{
    public static string Write(DateTime local) => DateTime.SpecifyKind(local, DateTimeKind.Local).ToBinary().ToString(CultureInfo.InvariantCulture);

    /// <summary>Null for what is no time.</summary>
    public static DateTime? Read(string text)
    {
        try
        {
            return long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long stored) ? DateTime.FromBinary(stored) : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
