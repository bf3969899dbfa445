/*
 * Checks that files in a bundle replace the built-in ones while it is a source, and that damage
 * leads to fallback or null instead of an exception. Pack writes a small archive to a temporary
 * file, which the tests then open, sometimes after spoiling its bytes. Listen gathers the log's
 * messages, so that a test can count one line for each fault.
 */
using System.IO.Compression;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Assets;

public sealed class BundleTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();
    private readonly List<string> told = [];

    public BundleTests() => Log.Written += Listen;

    public void Dispose()
    {
        Log.Written -= Listen;
        File.Delete(file);
    }

    private void Listen(string message, string trace, LogKind kind) => told.Add(message);

    private void Pack(params (string Name, string Content)[] files)
    {
        // GetTempFileName has already created the file, and ZipArchiveMode.Create throws if one
        // exists.
        File.Delete(file);
        using ZipArchive archive = ZipFile.Open(file, ZipArchiveMode.Create);
        foreach ((string name, string content) in files)
        {
            using StreamWriter writer = new(archive.CreateEntry(name).Open());
            writer.Write(content);
        }
    }

    [Fact]
    public void ABundleWinsOverTheBuiltInFilesAndWhatWasTakenStaysValid()
    {
        // What is painted is kept in its folder.
        using HeadlessHost host = new();
        Sprite own = Resources.Load<Sprite>("ui/icon_star")!;
        Pack(("ui/icon_star.svg", """<svg viewBox="0 0 7 9" />"""), ("notes/new.txt", "hello"));
        Bundle bundle = Bundle.Open(file)!;
        Resources.AddSource(bundle);
        Sprite changed = Resources.Load<Sprite>("ui/icon_star")!;
        string? text = Resources.Load<string>("notes/new");
        Resources.RemoveSource(bundle);
        bundle.Dispose();

        Assert.Equal((7f, 9f, "hello"), (changed.Size.X, changed.Size.Y, text));
        // The sprite is painted only now, after its bundle is closed, so it must not need the
        // archive any more.
        Assert.Equal(9, changed.ToTexture().Height);
        Assert.Equal(own.Size, Resources.Load<Sprite>("ui/icon_star")!.Size);
        Assert.Null(Resources.Load<string>("notes/new"));
    }

    /// <summary>Else one of them keeps every player from the game.</summary>
    [Fact]
    public void ADamagedPictureOrTemplateGivesWayToTheBuiltInOne()
    {
        _ = new World();
        Pack(("ui/icon_star.svg", "<svg"), ("ui/new_dot.xml", "<object><dragon/></obj"));
        using Bundle bundle = Bundle.Open(file)!;
        // Added before the bundle and therefore asked after it: sources added later win. It takes
        // the part of the built-in template that the bundle's broken one hides.
        Dot before = new();
        Resources.AddSource(before);
        Resources.AddSource(bundle);
        (float? width, string? name) = (Resources.Load<Sprite>("ui/icon_star")?.Size.X, Resources.Load<SceneObject>("ui/new_dot")?.Name);
        Resources.RemoveSource(bundle);
        Resources.RemoveSource(before);
        Assert.Equal((Resources.Load<Sprite>("ui/icon_star")!.Size.X, "dot"), (width, name));
        Assert.Equal(2, told.Count);
    }

    private sealed class Dot : IAssetSource
    {
        public IEnumerable<string> Files => ["ui/new_dot.xml"];
        public byte[] Read(string file) => "<object name=\"dot\"/>"u8.ToArray();
    }

    [Fact]
    public void ADamagedBundleIsNoneAndOneLineInTheLog()
    {
        Pack(("notes/new.txt", "hello"));
        // An archive's directory stands at its end, so the first 40 bytes hold only part of the
        // first entry's header.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..40]);
        Assert.Null(Bundle.Open(file));
        Assert.Null(Bundle.Open(file + ".none"));
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void ADamagedFileInABundleIsNoneAndOneLineInTheLog()
    {
        Pack(("notes/new.txt", new string('x', 5000)));
        byte[] content = File.ReadAllBytes(file);
        // The entry's header takes 30 bytes and its name 13, so its packed content begins at byte
        // 43. Spoiling bytes 45 to 52 leaves the directory whole: the bundle opens, and only
        // reading the file fails.
        content.AsSpan(45, 8).Fill(0xff);
        File.WriteAllBytes(file, content);
        using Bundle bundle = Bundle.Open(file)!;
        Assert.Null(Resources.LoadFrom<string>(bundle, "notes/new"));
        Assert.Single(told);
    }
}
