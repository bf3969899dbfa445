using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Tests.Hosting;

/// <summary>The real window, on a display that nobody sees.</summary>
public sealed unsafe class GameHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;
    private readonly float density = Device.PixelsAnInch;
    private readonly GameHost host;

    public GameHostTests()
    {
        Device.UseDataFolder(folder);
        Preferences.Set("window", "0 0 800 450");
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        host = new("Test");
    }

    public void Dispose()
    {
        host.Dispose();
        SDL_ResetHints();
        Screen.Size = Screen.ReferenceSize;
        Device.PixelsAnInch = density;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheScreenMayGoDark() => Assert.True(SDL_ScreenSaverEnabled());

    [Fact]
    public void TheSystemKnowsWhereTextIsTypedAlsoWhenTheFieldHasMoved()
    {
        host.Run(() =>
        {
            SceneObject canvas = new("canvas"), field = new("field", canvas.Node);
            canvas.Add<Canvas>().Camera = new SceneObject("camera").Add<Camera>();
            Focus.Current = field.Add<InputField>();
            UiRect rect = field.Node.UseRect();
            rect.Stretch();
            host.World.Drawing += () =>
            {
                if (rect.AnchorMin != Vector2.Zero)
                    host.World.Leave();
                rect.AnchorMin = new(0.5f, 0.75f);
            };
        });
        SDL_Rect known;
        using SDLOpaquePointerArray<SDL_Window> windows = SDL_GetWindows()!;
        SDL_GetTextInputArea(windows[0], &known, null);
        Assert.Equal((400, 0, 400, 112), (known.x, known.y, known.w, known.h));
    }

    [Fact]
    public void TheGameGoesOnWhileItsWindowIsResized()
    {
        List<Vector2> frames = [];
        host.World.Drawing += () =>
        {
            frames.Add(Screen.Size);
            if (frames.Count > 1)
                return;

            // None begins within another, as while a message box is open.
            AskForPicture();
            Thread asking = new(static () => SDL_RunOnMainThread(&Resize, 0, false));
            asking.Start();
            asking.Join();
        };
        host.Run(static () => { });
        Assert.Equal([new(800, 450), new(640, 360), new(640, 360)], frames);
    }

    /// <summary>Comes where the loop takes its events, and keeps it there as Windows does.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Resize(nint nothing)
    {
        using SDLOpaquePointerArray<SDL_Window> windows = SDL_GetWindows()!;
        SDL_SetWindowSize(windows[0], 640, 360);

        // The loop's next frame will do for a part that was covered.
        AskForPicture(isHeld: 0);
        AskForPicture();
        AskForPicture();
        World.Current.Leave();
        AskForPicture();
    }

    private static void AskForPicture(int isHeld = 1)
    {
        SDL_Event exposed = new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = isHeld } };
        SDL_PushEvent(&exposed);
    }
}
