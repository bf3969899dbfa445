namespace Quarrowfall.Engine.Audio;

/// <summary>How a sound is played.</summary>
public sealed class SoundEntry
{
    /// <summary>What the game calls it, and its file's name.</summary>
    public string Name { get; set; } = "";

    public float Volume { get; set; } = 1;

    /// <summary>Shortest time between two plays, in seconds; what comes sooner isn't played.</summary>
    public float Gap { get; set; } = 0.03f;

    /// <summary>The pitch varies by this part up and down: things of wood and stone never sound twice the same.</summary>
    public float Variation { get; set; }

    /// <summary>How many files it has: "name", "name_2", "name_3".</summary>
    public int Files { get; set; } = 1;

    /// <summary>Which of its files plays.</summary>
    public SoundOrder Order { get; set; }

    internal string File(int index) => index == 0 ? Name : $"{Name}_{index + 1}";
}

public enum SoundOrder
{
    /// <summary>Any of them.</summary>
    Random,

    /// <summary>One after the other, round and round.</summary>
    Turns,

    /// <summary>The one that <see cref="Sound.SetStep"/> chose last.</summary>
    Steps,
}
