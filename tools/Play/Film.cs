using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Play;

/// <summary>A series of pictures: so close that it shows how something moves, or farther apart, to see what a player sees in minutes.</summary>
internal sealed class Film
{
    private readonly string folder;
    private readonly int framesBetween;
    private int frames;

    public Film(string folder, double pause)
    {
        this.folder = folder;
        framesBetween = Math.Max(1, (int)Math.Round(pause / Clock.FixedStep));
        Directory.CreateDirectory(folder);
    }

    /// <summary>Where this frame's picture goes; most frames have none.</summary>
    public string? NextPicture() => frames++ % framesBetween == 0 ? Path.Combine(folder, $"{frames / framesBetween:000}.png") : null;
}
