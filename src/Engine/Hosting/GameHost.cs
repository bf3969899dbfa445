using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Hosting;

/// <summary>The game's window and the loop that runs a world in it.</summary>
public sealed unsafe class GameHost : IDisposable
{
    /// <summary>The system takes about as long to open a window as it takes to read what will be seen in it.</summary>
    private static Task reading = Task.CompletedTask;

    /// <summary>Pixels an inch of a display that isn't scaled.</summary>
    private const float UsualDensity = 96;

    /// <summary>A window in one of these states needs no frames.</summary>
    internal const SDL_WindowFlags Unseen = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    private readonly SDL_Window* window;
    private readonly WindowInput input;
    private readonly WindowPlace place;
    private readonly InputMethod inputMethod;
    private readonly Attention attention = new();
    private readonly SceneMemory memory = new();
    private Renderer renderer;
    private FramePacer pacer;
    private Action? afterFirstPicture;
    private SDL_WindowFlags needsNoFrames = Unseen;
    private bool isHidden, isInFrame;
    private volatile bool wantsToQuit;

    /// <summary>First of all, so that whatever goes wrong from here on is written down and the player is told, before there is a window.</summary>
    /// <param name="firstScene">The one that <see cref="Run"/> will begin with.</param>
    public static void Prepare(string firstScene)
    {
        HasWindow = true;
        CrashReport.Watch();
        NativeMemory.GiveBackLargeBlocks();
        reading = Task.Run(() => Read(firstScene));
        Device.Language = SystemLanguage();
    }

    /// <summary>Whether a window can be opened. To be asked before the player is told anything: where there is no screen he reads it in the console.</summary>
    public static bool FindScreen(string title)
    {
        SDL_SetAppMetadata(title, Device.GameVersion, title.ToLowerInvariant());
        SdlHints.Set();
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return true;

        // On Linux another program may show the boxes. Without a screen it fails, too, but SDL takes that for a closed box.
        HasWindow &= !OperatingSystem.IsLinux();

        // The words for it may not be there yet.
        reading.GetAwaiter().GetResult();
        return false;
    }

    private static void Read(string firstScene)
    {
        Resources.AddBuiltIn();
        Resources.Load<SceneObject>($"scenes/{firstScene}");
        Localization.Prepare();
    }

    /// <summary>Opens the game's window where the player has left it.</summary>
    public GameHost(string title)
    {
        if (!FindScreen(title))
            throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        window = SDL_CreateWindow(title, (int)Screen.ReferenceSize.X, (int)Screen.ReferenceSize.Y,
            SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window == null)
            throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        OpenRenderer();
        DesktopNotice.Use(window, title);
        SystemMessage.Owner = window;
        place = new(window);
        OpenWindow();
        inputMethod = new(window);

        reading.GetAwaiter().GetResult();
        World = new();
        World.Part<SceneView>().Window = renderer;
        SceneLoader.Loaded += memory.Begin;
        input = new(Input.Queue);
        MeasureWindow();
        afterFirstPicture = static () => SoundDevice.Open();

        // Wayland doesn't say that a window is minimised, only that nobody can see it; and before its first picture nobody can.
        if (SDL_GetCurrentVideoDriver() == "wayland")
            afterFirstPicture += () => needsNoFrames |= SDL_WindowFlags.SDL_WINDOW_OCCLUDED;
    }

    /// <summary>The sprite that stands for the game among the system's windows, where the system doesn't take it from the program's file.</summary>
    public string Icon
    {
        init
        {
            if (OperatingSystem.IsLinux() || OperatingSystem.IsMacOS() && !Device.IsInMacBundle)
                afterFirstPicture += () => ShowIcon(value);
        }
    }

    /// <summary>Whether the player can see anything; without a window nothing opens on the screen.</summary>
    internal static bool HasWindow { get; private set; }

    public World World { get; }

    private bool NeedsFrames => !isHidden && !wantsToQuit && !World.IsLeft;

    /// <summary>Starts the game and runs it until the player closes the window.</summary>
    public void Run(Action start)
    {
        // The system may also ask by signals, and the game must still save then: at the end of a session SIGHUP follows SIGTERM at once, and a closed terminal sends it alone.
        using PosixSignalRegistration ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseOnSignal);
        using PosixSignalRegistration hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseOnSignal);
        using PosixSignalRegistration interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseOnSignal);
        start();
        pacer.Skip();
        using HeldWindow held = new(MakeFrameWhileHeld);
        while (!wantsToQuit && !World.IsLeft)
        {
            if (isHidden)
            {
                SDL_WaitEventTimeout(null, 100);
                pacer.Skip();
                World.Idle();
                TakeEvents();
                continue;
            }
            double passed = pacer.NextFrame(attention.IsAway(SDL_GetTicks(), SDL_GetWindowFlags(window)));
            TakeEvents();
            held.ThrowFailure();
            if (NeedsFrames)
                MakeFrame(passed);
        }
        place.Keep();
        World.Quit();
    }

    [MemberNotNull(nameof(renderer), nameof(pacer))]
    private void OpenRenderer()
    {
        // A window takes no second one.
        Renderer.Current = null;
        Renderer.Current = renderer = Renderer.Open(window);
        pacer = new(renderer, window);
    }

    /// <summary>On Linux a picture is cut to the size that the window had at the one before. So one comes that nobody sees, and a black one as soon as the window has its size.</summary>
    private void OpenWindow()
    {
        if (!OperatingSystem.IsLinux())
        {
            place.Restore();
            return;
        }
        renderer.Present();
        place.Restore();
        SDL_SyncWindow(window);

        // Wayland takes none from a hidden window: there only the first of these is cut, and black on black nobody sees it.
        for (int picture = 0; picture < 2; picture++)
        {
            renderer.Clear(Color.Black);
            renderer.Present();
        }
    }

    private void MakeFrame(double passed)
    {
        isInFrame = true;
        inputMethod.Follow();
        World.Step(passed);
        renderer.Present();
        memory.FrameEnded(renderer.Atlas);
        afterFirstPicture?.Invoke();
        afterFirstPicture = null;
        isInFrame = false;
    }

    /// <summary>None begins within another: a frame that has opened a message box waits for it.</summary>
    private void MakeFrameWhileHeld()
    {
        if (isInFrame || !NeedsFrames)
            return;
        MeasureWindow();

        // What came just before must not wait for the window to be let go: a tap would become a long press.
        SDL_Event happened;
        while (SDL_PeepEvents(&happened, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0)
            Take(happened);
        if (NeedsFrames)
            MakeFrame(pacer.NextFrame(isResting: false));
    }

    private void ShowIcon(string path)
    {
        if (Resources.Load<Sprite>(path) is not { } sprite)
            return;
        using Texture picture = sprite.ToTexture(1);
        SDL_Surface* surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, picture.Bitmap.GetPixels(), picture.Bitmap.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    private void CloseOnSignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Close();
    }

    /// <summary>Ends the loop after this frame, as closing the window does.</summary>
    private void Close() => wantsToQuit = true;

    public void Dispose()
    {
        SceneLoader.Loaded -= memory.Begin;
        SoundDevice.Close();
        Renderer.Current = null;
        DesktopNotice.Use(null, "");
        SystemMessage.Owner = null;
        SDL_DestroyWindow(window);
        HasWindow = false;
        SDL_Quit();
    }

    private void TakeEvents()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Take(happened);
        if (isHidden == ((SDL_GetWindowFlags(window) & needsNoFrames) != 0))
            return;
        isHidden = !isHidden;
        World.Pause(isHidden);
    }

    private void Take(in SDL_Event happened)
    {
        attention.Notice(happened.Type, SDL_GetTicks());
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Close();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                place.Follow();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                place.WasMaximised = happened.Type == SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(happened.key):
                if (!happened.key.repeat)
                    place.SwitchFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                MeasureWindow();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                MeasureWindow();
                pacer.Adjust();
                break;
            case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                pacer.Adjust();
                break;
            case SDL_EventType.SDL_EVENT_RENDER_DEVICE_RESET or SDL_EventType.SDL_EVENT_RENDER_TARGETS_RESET:
                renderer.ForgetTextures();
                break;
            case SDL_EventType.SDL_EVENT_RENDER_DEVICE_LOST when renderer is SdlRenderer:
                // SDL couldn't get the card back, as while its driver is renewed. Whatever can draw by now goes on.
                OpenRenderer();
                World.Part<SceneView>().Window = renderer;
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !happened.adevice.recording:
                SoundDevice.Open(happened.adevice.which);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                SoundDevice.Lose(happened.adevice.which);
                break;
            default:
                input.Take(happened);
                break;
        }
    }

    private static bool IsFullScreenKey(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || key.key is SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>Asked of SDL, since .NET's cultures are switched off: numbers and dates in saves must not follow the system.</summary>
    private static string SystemLanguage()
    {
        SDL_Locale** locales = SDL_GetPreferredLocales(null);
        if (locales == null)
            return "";
        string? language = *locales == null ? null : Marshal.PtrToStringUTF8((nint)(*locales)->language);
        string? country = *locales == null ? null : Marshal.PtrToStringUTF8((nint)(*locales)->country);
        SDL_free(locales);
        return country is null ? language ?? "" : $"{language}-{country}";
    }

    private void MeasureWindow()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(window, &width, &height) && width > 0 && height > 0)
            Screen.Size = new(width, height);
        input.Density = SDL_GetWindowPixelDensity(window);
        Device.PixelsAnInch = SDL_GetWindowDisplayScale(window) * UsualDensity;
    }
}
