namespace Quarrowfall.Play;

/// <summary>A series of pictures, so close that it shows how something moves.</summary>
internal sealed class Film
{
    /// <summary>A picture every 0.05 s.</summary>
    private const int FramesBetween = 3;

    private readonly string folder;
    private int frames;

    public Film(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    /// <summary>Where this frame's picture goes; most frames have none.</summary>
    public string? NextPicture() => frames++ % FramesBetween == 0 ? Path.Combine(folder, $"{frames / FramesBetween:000}.png") : null;
}
