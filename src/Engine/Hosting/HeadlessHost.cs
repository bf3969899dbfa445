using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Hosting;

/// <summary>
/// Runs a world without a window, frame by frame, on a clock that only the frames move. It draws only when it is asked for a picture,
/// so a minute of play takes seconds; and the same steps always give the same result.
/// </summary>
public sealed class HeadlessHost : IDisposable
{
    private static readonly DateTime Start = new(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly string? temporary;

    /// <summary>Without a data folder it uses an empty one and removes it at the end.</summary>
    public HeadlessHost(string? dataFolder = null, int width = 1334, int height = 750)
    {
        Resources.AddBuiltIn();
        Device.UseDataFolder(dataFolder ?? (temporary = Directory.CreateTempSubdirectory("quarrowfall-").FullName));
        Chance.Seed(1);
        World = new(new Clock(Start));
        World.Part<SceneView>().IsDriven = true;
        Resize(width, height);
    }

    /// <summary>After so many seconds of play a host throws: whoever waits for what never comes would else wait without an end.</summary>
    public static double Longest { get; set; } = double.PositiveInfinity;

    public World World { get; }

    public static void Resize(int width, int height)
    {
        Renderer.Current = new SkiaRenderer(width, height);
        Screen.Size = new(width, height);
    }

    public void Step(double seconds = Clock.FixedStep)
    {
        if (World.Clock.RealSeconds > Longest)
            throw new TimeoutException($"After {Longest / 60} minutes of play it still hasn't come to what is waited for here.");
        World.Step(seconds);
    }

    public void Run(double seconds)
    {
        for (double left = seconds; left > 0.001; left -= Clock.FixedStep)
            Step();
    }

    /// <summary>What a player would see now.</summary>
    public Texture Draw()
    {
        SceneView view = World.Part<SceneView>();
        view.Collect();
        view.DrawScreen(Renderer.Current);
        return new(Renderer.Current.Read(null));
    }

    /// <summary>Writes what a player would see now into a PNG file.</summary>
    public void Screenshot(string path)
    {
        using Texture picture = Draw();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, picture.EncodePng());
    }

    public void Dispose()
    {
        Renderer.Current = null;
        Screen.Size = Screen.ReferenceSize;
        if (temporary is null)
            return;
        try
        {
            Directory.Delete(temporary, recursive: true);
        }
        catch (IOException error)
        {
            Log.Warning($"{temporary} stays behind: {error.Message}");
        }
    }
}
