using System.Globalization;

namespace Quarrowfall.Engine.Animation;

/// <summary>
/// Changes over time, written once for any object: tracks that move members of what is below it, and events that call its methods.
/// <code>
/// &lt;clip length="0.3">
///   &lt;track of="window: scale" keys="0 0.8, 0.3 1 easeOutBack" />
///   &lt;event at="0.3" call="OnShown" end="true" />
/// &lt;/clip>
/// </code>
/// </summary>
public sealed class Clip : DataAsset
{
    private float length = -1;

    /// <summary>Seconds; without it the clip ends with its last key or event.</summary>
    [Setting]
    public float Length { get => length >= 0 ? length : length = FindLength(); set => length = value; }

    [Setting] public bool Loop { get; set; }
    [Setting] public List<ClipTrack> Tracks { get; set; } = [];
    [Setting] public List<ClipEvent> Events { get; set; } = [];

    private float FindLength()
    {
        float last = 0;
        foreach (ClipEvent moment in Events)
            last = Math.Max(last, moment.At);
        foreach (ClipTrack track in Tracks)
            foreach (string key in track.Keys.Split(',', StringSplitOptions.TrimEntries))
                if (key.IndexOf(' ') is > 0 and var blank && float.TryParse(key.AsSpan(0, blank), NumberStyles.Float, CultureInfo.InvariantCulture, out float time))
                    last = Math.Max(last, time);
        return last;
    }
}
