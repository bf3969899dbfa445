using System.Globalization;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>Keeps which pictures a scene began with, so that the next start can have just these painted while the player waits for it.</summary>
public sealed class SceneMemory
{
    /// <summary>So many frames after a change of scenes the new one has uncovered itself.</summary>
    private const int Settling = 180;

    private string scene = "";
    private int framesLeft;

    /// <summary>The sprites that a scene showed last time, each with the pixels that its units had here; none on the first start.</summary>
    public static IEnumerable<(string Sprite, float PixelsAUnit)> Recall(string scene)
    {
        foreach (string line in Read(FileOf(scene)))
            if (line.Split(' ', 2) is [string scale, string sprite] && float.TryParse(scale, CultureInfo.InvariantCulture, out float share) && Resources.Has<Sprite>(sprite))
                yield return (sprite, share * Screen.Height);
    }

    private static string[] Read(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllLines(file) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another user of the machine may have written it. Then this start is like the first one.
            return [];
        }
    }

    internal void Begin(string name) => (scene, framesLeft) = (name, Settling);

    internal void FrameEnded(Atlas atlas)
    {
        if (framesLeft == 0 || --framesLeft > 0)
            return;
        try
        {
            File.WriteAllLines(FileOf(scene), atlas.Shown.Where(static picture => picture.Sprite.Path != "")
                .Select(static picture => string.Create(CultureInfo.InvariantCulture, $"{picture.PixelsAUnit / Screen.Height} {picture.Sprite.Path}")));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start is slower, no more.
        }
    }

    private static string FileOf(string scene) => Path.Combine(Device.CacheFolder, $"{scene}-pictures.txt");
}
