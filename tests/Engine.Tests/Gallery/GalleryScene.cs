using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using SkiaSharp;

namespace Quarrowfall.Engine.Tests.Gallery;

/// <summary>
/// A scene that shows one family of things, drawn without a window. Beside this file stand its template and, made small, how it has to look;
/// the pictures that tests take of it lie in "pictures" beside the tests' program, for people to look at.
/// </summary>
public sealed class GalleryScene : IDisposable
{
    /// <summary>Each pixel of a kept picture stands for so many in a row.</summary>
    private const int Shrinking = 8;

    /// <summary>So much may a colour differ: processors don't round alike, and other systems than the kept pictures' draw the edges of letters a little otherwise.</summary>
    private static readonly int Tolerance = OperatingSystem.IsLinux() ? 6 : 16;

    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Gallery"), Pictures = Path.Combine(AppContext.BaseDirectory, "pictures");
    private static readonly FolderSource Templates = new(Folder);

    private readonly string name;
    private readonly List<string> faults = [];

    public GalleryScene(string name, int width = 1334, int height = 750)
    {
        this.name = name;
        Log.Faults += faults.Add;
        Host = new(width: width, height: height);
        Resources.AddSource(Templates);
        Root = Resources.Load<SceneObject>(name) is { } template ? template.Clone() : throw new InvalidDataException(string.Join('\n', faults));
        Host.Run(0.1);
    }

    public HeadlessHost Host { get; }
    public SceneObject Root { get; }

    public T Find<T>(string path) where T : class => Root.FindDeep(path)!.Get<T>()!;

    public Texture Draw()
    {
        Host.Draw();
        Host.Step();
        Texture picture = Host.Draw();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        return picture;
    }

    /// <summary>Draws the scene, which has to look as it did when its picture was kept.</summary>
    public Texture DrawAsKept()
    {
        Texture picture = Draw();
        string file = $"{name}-{picture.Width}x{picture.Height}", small = Path.Combine(Pictures, $"{file}-small.png"), kept = Path.Combine(Folder, $"{file}.png");
        Directory.CreateDirectory(Pictures);
        File.WriteAllBytes(Path.Combine(Pictures, $"{file}.png"), picture.EncodePng());
        SKImageInfo info = new(picture.Width / Shrinking, picture.Height / Shrinking, SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKBitmap now = new(info);
        Assert.True(picture.Bitmap.ScalePixels(now, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
        using (SKData png = now.Encode(SKEncodedImageFormat.Png, 100))
            File.WriteAllBytes(small, png.ToArray());
        using SKBitmap? before = File.Exists(kept) ? SKBitmap.Decode(kept, info) : null;
        int difference = before is null ? 255 : now.Bytes.Zip(before.Bytes, static (a, b) => Math.Abs(a - b)).Max();
        Assert.True(difference <= Tolerance, $"{file} looks different, by {difference}. If it's right so, {small} becomes Gallery/{file}.png.");
        return picture;
    }

    public void Dispose()
    {
        Log.Faults -= faults.Add;
        Resources.RemoveSource(Templates);
        Host.Dispose();
    }
}
