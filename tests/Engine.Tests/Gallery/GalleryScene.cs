using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Gallery;

/// <summary>
/// A scene that shows one family of things, drawn without a window. Its templates stand beside this file, and the pictures that tests take
/// of it lie in "pictures" beside the tests' program, for people to look at.
/// </summary>
public sealed class GalleryScene : IDisposable
{
    private static readonly FolderSource Templates = new(Path.Combine(AppContext.BaseDirectory, "Gallery"));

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

    /// <summary>Draws the scene; a picture that people should see is kept.</summary>
    public Texture Draw(bool keep = true)
    {
        Host.Draw();
        Host.Step();
        Texture picture = Host.Draw();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        if (!keep)
            return picture;
        string folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, $"{name}-{picture.Width}x{picture.Height}.png"), picture.EncodePng());
        return picture;
    }

    public void Dispose()
    {
        Log.Faults -= faults.Add;
        Resources.RemoveSource(Templates);
        Host.Dispose();
    }
}
