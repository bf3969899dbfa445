using System.Diagnostics;
using System.Numerics;
using System.Runtime.ExceptionServices;
using Game;
using Quarrowfall.Check;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Reports;
using Quarrowfall.Server;
using Quarrowfall.Town.Server;

namespace Quarrowfall.Play;

/// <summary>The running game with what the script has set up for it.</summary>
internal sealed class Session : IDisposable
{
    private const string ServerKey = "0123456789abcdef";

    private FrameFigures figures = new();
    private readonly List<string> temporary = [];
    private readonly Dictionary<string, string> installations = [];
    private HeadlessHost? host;
    private GameServer? server;
    private DateTime now;
    private Film? film;

    public Session()
    {
        Log.Faults += fault => Faults.Add(fault);
        SceneLoader.Loaded += scene => Faults.AddRange(Managers.FindDoubled(World).Select(doubled => $"in the scene {scene} there are {doubled}"));
        Resources.Missing += (kind, path) => Faults.Add($"there is no {kind.Name} {path}");
        ReportFile.Reported += line =>
        {
            if (ReportCatalogue.Find(line).Length == 0)
                Faults.Add($"the catalogue of reports doesn't know {line}");
        };
    }

    public List<string> Faults { get; } = [];

    /// <summary>Runs after each frame.</summary>
    public Action? Stepped { get; set; }
    public string Figures => figures.ToString();

    /// <summary>Stays the same from one run of the game to the next.</summary>
    public string? DataFolder { get; set; }
    public int Seed { get; set => Chance = new(field = value); } = 1;

    /// <summary>What a random player does; the game's own chance doesn't depend on it.</summary>
    public Random Chance { get; private set; } = new(1);
    public (int Width, int Height) Size { get; private set; } = (1334, 750);
    public World World => Host.World;

    private HeadlessHost Host => host ?? throw new PlayException("the game hasn't been started");

    public void Resize(int width, int height)
    {
        Size = (width, height);
        if (host != null)
            HeadlessHost.Resize(width, height);
    }

    /// <summary>Starts the program, up to its first frame.</summary>
    public void Open()
    {
        if (DataFolder == null)
            UseFreshFolder();
        host = new(DataFolder, Size.Width, Size.Height);
        if (now > host.World.Clock.UtcNow)
            host.World.Clock.MoveDeviceClock(now - host.World.Clock.UtcNow);
        Engine.Maths.Chance.Seed(Seed);
        Rand.Default.Seed = Seed;
        if (server != null)
            ServerIO.Connect(server.Address, ServerKey);
    }

    /// <summary>Starts the program with one of its scenes.</summary>
    public void Open(string scene)
    {
        Open();
        if (!SceneLoader.Load(scene))
            throw new PlayException($"there is no scene {scene}");
        Step();
    }

    /// <summary>Goes from the title screen into the game, as players do.</summary>
    public void PressStart()
    {
        const string button = "BtnStart";
        const double longest = 60;
        Until(() => Find(button) is not null, longest, static () => "the title doesn't let the player in");
        Tap(PlaceOf(Find(button)!));
        Until(() => World.Find<Main>() != null, longest, static () => "the game doesn't come");
    }

    public void UseFreshFolder()
    {
        DataFolder = Directory.CreateTempSubdirectory("quarrowfall-").FullName;
        temporary.Add(DataFolder);
    }

    /// <summary>Plays on from what is kept in a folder, and leaves that as it is.</summary>
    public void UseCopy(string folder)
    {
        if (!Directory.Exists(folder))
            throw new PlayException($"there is no folder {folder}");
        UseFreshFolder();
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(DataFolder!, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void ChooseInstallation(string name)
    {
        if (!installations.TryGetValue(name, out string? folder))
        {
            UseFreshFolder();
            installations[name] = folder = DataFolder!;
        }
        DataFolder = folder;
    }

    public void StartServer()
    {
        const int firstPort = 41800;
        string folder = Directory.CreateTempSubdirectory("quarrowfall-server-").FullName;
        temporary.Add(folder);
        server = new(folder, ServerKey, firstPort);
    }

    /// <summary>Sets the device's clock on, also between two runs.</summary>
    public void MoveClock(TimeSpan by)
    {
        if (host != null)
            host.World.Clock.MoveDeviceClock(by);
        else
            now += by;
    }

    public void Step()
    {
        long start = Stopwatch.GetTimestamp(), bytes = GC.GetAllocatedBytesForCurrentThread();
        Host.Step();
        Stepped?.Invoke();
        figures.Add(Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - bytes);
        if (film?.NextPicture() is { } picture)
            Draw(picture);

        // Game time runs faster here than the server can answer.
        if (server != null)
            Thread.Sleep(1);
    }

    /// <summary>Does something within a frame, as the game does it itself: whatever it awaits comes back into one.</summary>
    public void Do(Action deed)
    {
        Exception? failure = null;
        World.Post(() =>
        {
            try
            {
                deed();
            }
            catch (Exception error)
            {
                failure = error;
            }
        });
        Step();
        if (failure is not null)
            ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>What the frames since the last call have taken.</summary>
    public string TakeFigures()
    {
        string taken = Figures;
        figures = new();
        return taken;
    }

    /// <summary>Takes pictures of all that happens from now on, so many seconds apart; no folder ends that.</summary>
    public void Record(string? folder, double pause) => film = folder is null ? null : new(folder, pause);

    public void Run(double seconds)
    {
        for (double left = seconds; left > 0.001; left -= Clock.FixedStep)
            Step();
    }

    /// <summary>Steps until something is so; fails after so many seconds of game time.</summary>
    public void Until(Func<bool> condition, double seconds, Func<string> failure)
    {
        for (double left = seconds; !condition(); left -= Clock.FixedStep)
        {
            if (left <= 0)
                throw new PlayException(failure());
            Step();
        }
    }

    public void Draw(string path)
    {
        Host.Screenshot(path);
        figures.AddDrawing(World.Part<SceneView>().QueueingTime);
    }

    /// <summary>What a player would see now, as a PNG file's content.</summary>
    public byte[] Picture()
    {
        using Texture picture = Host.Draw();
        return picture.EncodePng();
    }

    /// <summary>A finger goes down, rests for some frames and comes up.</summary>
    public void Tap(Vector2 pixels)
    {
        Input.Queue.TouchMove(0, pixels);
        Input.Queue.TouchDown(0, pixels);
        Step();
        Step();
        Input.Queue.TouchUp(0, pixels);
        Step();
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 12;
        Input.Queue.TouchDown(0, from);
        for (int i = 1; i <= steps; i++)
        {
            Step();
            Input.Queue.TouchMove(0, Vector2.Lerp(from, to, i / (float)steps));
        }
        Step();
        Input.Queue.TouchUp(0, to);
        Step();
    }

    public void Press(Key key)
    {
        Input.Queue.KeyDown(key);
        Step();
        Input.Queue.KeyUp(key);
        Step();
    }

    /// <summary>The topmost active object of a name: the last that is drawn. A window that is hidden isn't there.</summary>
    public SceneObject? Find(string name)
    {
        SceneObject? found = World.FindAll<Component>().Select(component => component.Object).Distinct().LastOrDefault(found => found.Name == name) ?? World.Find(name);
        WindowAnimationController? window = found?.Get<WindowAnimationController>();
        return window == null || window.IsActiveWindow ? found : null;
    }

    /// <summary>The middle of an object on the screen.</summary>
    public Vector2 PlaceOf(SceneObject found)
    {
        Vector3 middle = found.Node.Rect is { } rect ? found.Node.ToWorld(new(rect.Local.Center, 0)) : found.Node.WorldPosition;
        return CameraOf(found).ToScreen(middle);
    }

    /// <summary>Shows an object to the player.</summary>
    public Camera CameraOf(SceneObject found) => World.FindAll<Camera>().Where(camera => camera.Sees(found.Layer)).MaxBy(camera => camera.Order)
        ?? throw new PlayException($"no camera shows {found.Path}");

    /// <summary>Nobody can touch what is beside the screen.</summary>
    public bool IsInSight(SceneObject found) => PlaceOf(found) / Screen.Size is { X: > 0 and < 1, Y: > 0 and < 1 };

    public void End()
    {
        host?.World.Quit();
        Kill();
    }

    /// <summary>Saves the player's state as it is now and ends the game, so that nothing changes it any more.</summary>
    public void Keep()
    {
        State.Player.Save(force: true);
        Kill();
    }

    /// <summary>The game is gone, without a chance to save anything.</summary>
    public void Kill()
    {
        if (host == null)
            return;
        now = host.World.Clock.UtcNow;
        host.Dispose();
        host = null;
    }

    /// <summary>The game dies and is started again.</summary>
    public void Restart()
    {
        Kill();
        Open();
        SceneLoader.Load("game");
    }

    /// <summary>The script is over.</summary>
    public void Dispose()
    {
        End();
        server?.Dispose();
        foreach (string folder in temporary)
            TemporaryFolder.Remove(folder);
    }
}
