namespace Quarrowfall.Kit.Texts;

/// <summary>Times as players read them.</summary>
public static class TimeText
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>"04:59", minutes and seconds; whole hours aren't shown.</summary>
    public static string LeftTimeToString(float seconds)
    {
        TimeSpan time = Span(seconds);
        return $"{time.Minutes:D2}:{time.Seconds:D2}";
    }

    /// <summary>"59:59", from an hour on "01:00:00"; days count as hours.</summary>
    public static string LeftTimeWithHourToString(float seconds)
    {
        TimeSpan time = Span(seconds);
        string hours = time.TotalHours >= 1 ? $"{(int)time.TotalHours:D2}:" : "";
        return $"{hours}{time.Minutes:D2}:{time.Seconds:D2}";
    }

    /// <summary>"5m 07s", with the units of the player's language.</summary>
    public static string GetTime(float seconds)
    {
        (int large, string unit, int small, string smallUnit) = Parts(seconds);
        return small == 0 ? $"{large}{unit}" : $"{large}{unit} {small:D2}{smallUnit}";
    }

    /// <summary>The numbers and units of <see cref="GetTime"/> one by one, for labels that show them in different styles.</summary>
    public static List<string> LeftTimeToStringList(float seconds)
    {
        (int large, string unit, int small, string smallUnit) = Parts(seconds);
        List<string> texts = [$"{large}", unit];
        if (small != 0)
            texts.AddRange([seconds < Hour ? $"{small:D2}" : $"{small}", smallUnit]);
        return texts;
    }

    private static TimeSpan Span(float seconds) => TimeSpan.FromMilliseconds(Math.Round(seconds * 1000.0));

    private static (int Large, string Unit, int Small, string SmallUnit) Parts(float seconds)
    {
        int whole = (int)MathF.Ceiling(seconds);
        return whole switch
        {
            < Minute => (whole, Localization.Translate("term_S"), 0, ""),
            < Hour => (whole / Minute, Localization.Translate("term_M"), whole % Minute, Localization.Translate("term_S")),
            < Day => (whole / Hour, Localization.Translate("term_H"), whole / Minute % 60, Localization.Translate("term_M")),
            _ => (whole / Day, Localization.Translate("term_D"), whole / Hour % 24, Localization.Translate("term_H")),
        };
    }
}
