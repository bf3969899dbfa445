/*
 * Runs the real game host with SDL's dummy drivers and looks at what reaches SDL: the window's
 * pixels, the area for text input and the frames drawn during a resize. Each test hands Run a
 * callback that builds the scene, or prepares the world before it, and subscribes to Drawing to
 * act in certain frames. Run returns only after something has called Leave, so each of these
 * handlers has to get there. The results are compared afterwards, while the window still exists.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Tests.Hosting;

/// <summary>The real window, on a display that nobody sees.</summary>
public sealed unsafe class GameHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;
    /// <summary>
    /// Read before the constructor makes the host, so that Dispose can put back the value from
    /// before the test.
    /// </summary>
    private readonly float density = Device.PixelsAnInch;
    private readonly GameHost host;

    public GameHostTests()
    {
        Device.UseDataFolder(folder);
        // The window takes its place and size from here, so this has to be written before the host
        // is made. The tests below count on 800 by 450.
        Preferences.Set("window", "0 0 800 450");
        // Hints have to be set before the host starts SDL; with this priority they also win over
        // environment variables.
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        host = new("Test");
    }

    public void Dispose()
    {
        host.Dispose();
        SDL_ResetHints();
        // Screen and Device are static, so what the window has changed is put back for later
        // tests.
        Screen.Size = Screen.ReferenceSize;
        Device.PixelsAnInch = density;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// SDL keeps the screen saver off by default, so this holds only if the host has allowed it.
    /// </summary>
    [Fact]
    public void TheScreenMayGoDark() => Assert.True(SDL_ScreenSaverEnabled());

    /// <summary>This display has no graphics driver. The picture crosses the borders of the bands that are drawn at once, also in a texture and after the window has grown.</summary>
    [Fact]
    public void WithoutAGraphicsDriverTheWindowShowsWhatPicturesShow()
    {
        // The last is the greatest difference allowed in a colour channel, out of 255.
        const int width = 900, height = 500, hair = 4;
        using SDLOpaquePointerArray<SDL_Window> windows = SDL_GetWindows()!;
        SDL_Window* window = windows[0];
        Texture? expected = null;
        host.Run(() =>
        {
            SceneView view = host.World.Part<SceneView>();
            view.IsDriven = true;
            new SceneObject("camera").Add<Camera>().Layers = [0];
            new SceneObject("motley").Add<Motley>();

            SceneObject inTexture = new("motley in a texture") { Layer = 5 };
            inTexture.Add<Motley>();
            Camera second = new SceneObject("second camera").Add<Camera>();
            second.Layers = [5];
            second.Target = new RenderTexture(300, 200);
            SpriteRenderer shown = new SceneObject("texture").Add<SpriteRenderer>();
            shown.Sprite = Sprite.From(second.Target);
            // Nearer than the first motley, so the texture is drawn over it, and turned so that
            // its edges cross the rows at a slant.
            shown.Node.LocalPosition = new(3, 0, -1);
            shown.Node.LocalRotation = new(0, 0, 20);

            host.World.Drawing += () =>
            {
                // The first frame has the old size. It only asks for the new one, and a later
                // frame makes the comparison picture.
                if (Screen.Size != new Vector2(width, height))
                {
                    SDL_SetWindowSize(window, width, height);
                    return;
                }
                using SkiaRenderer ordinary = new(width, height);
                // The second camera goes first, because the screen shows the texture that it
                // fills. Nothing in the scene moves, so this picture can be compared with the
                // window's last one.
                view.DrawNow(ordinary, second);
                view.DrawScreen(ordinary);
                expected = new(ordinary.Read(null));
                host.World.Leave();
            };
        });
        SDL_Surface* surface = SDL_GetWindowSurface(window);
        Assert.Equal((width, height), (surface->w, surface->h));
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                byte red, green, blue;
                SDL_ReadSurfacePixel(surface, x, y, &red, &green, &blue, null);
                SKColor wanted = expected!.Bitmap.GetPixel(x, y);
                int difference = Math.Max(Math.Abs(red - wanted.Red), Math.Max(Math.Abs(green - wanted.Green), Math.Abs(blue - wanted.Blue)));
                Assert.True(difference <= hair, $"{x}, {y} is {red} {green} {blue}, not {wanted}");
            }
    }

    /// <summary>Whatever can be drawn: plain, tinted, half transparent and of several colours, in every blend, also cut.</summary>
    private sealed class Motley : Drawable
    {
        private readonly Sprite ball = SpriteReader.Read("ball",
            "<svg xmlns='http://www.w3.org/2000/svg' viewBox='-100 -100 200 200'><circle r='90' fill='#fc8' stroke='#048' stroke-width='10'/></svg>"u8.ToArray());

        public override Rect LocalBounds => new(-5, -5, 10, 10);

        protected internal override void Draw(DrawList list)
        {
            // A triangle without a texture whose corners differ in colour and opacity, so that
            // both have to be blended across its surface.
            list.AddMesh(null, [new(new(-5, -3), default, Color.White), new(new(5, -3), default, new(0, 0.5f, 0)), new(new(0, 3), default, new(0.2f, 0, 1, 0.5f))], [0, 1, 2]);
            Color[] colors = [Color.White, new(1, 1, 1, 0.5f), new(0.3f, 0.8f, 0.6f, 0.7f)];
            foreach (Blend blend in Enum.GetValues<Blend>())
            {
                // Each blend gets its own row, 1.7 units above the one before.
                Vector2 place = new(-4, (int)blend * 1.7f - 2);
                for (int i = 0; i < colors.Length; i++)
                    list.AddSprite(ball, place + new Vector2(i * 1.3f, 0), Vector2.One, colors[i], 0.3f, blend);
                // The clip is 2 by 0.5 and the filled area 3 by 1, so it is cut at the right and
                // at the top. It is taken off again before the next blend.
                list.PushClip(new(place.X, place.Y, 2, 0.5f));
                list.Fill(new(place.X, place.Y, 3, 1), colors[2], blend);
                list.PopClip();
            }
        }
    }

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
                // The first frame finds the stretched field and moves it; the second finds it
                // moved and leaves. The area SDL knows must then be the new one.
                if (rect.AnchorMin != Vector2.Zero)
                    host.World.Leave();
                rect.AnchorMin = new(0.5f, 0.75f);
            };
        });
        SDL_Rect known;
        using SDLOpaquePointerArray<SDL_Window> windows = SDL_GetWindows()!;
        SDL_GetTextInputArea(windows[0], &known, null);
        // From the anchor (0.5, 0.75) the field covers the right half and the top quarter of 800
        // by 450: x is 400, the width 400 and the height 112.5, cut to 112. SDL counts y from the
        // top, so it is 0.
        Assert.Equal((400, 0, 400, 112), (known.x, known.y, known.w, known.h));
    }

    [Fact]
    public void TheGameGoesOnWhileItsWindowIsResized()
    {
        List<(Vector2 Size, bool KnowsKey)> frames = [];
        host.World.Drawing += () =>
        {
            frames.Add((Screen.Size, Input.IsDown(Key.Space)));
            // Only the first frame sets off the resize; those drawn within it are just recorded.
            if (frames.Count > 1)
                return;

            // None begins within another, as while a message box is open.
            AskForPicture();
            // Called on the main thread, SDL would run the function at once, within this frame.
            // From another thread it is queued, and Join makes sure of that before the frame goes
            // on.
            Thread asking = new(static () => SDL_RunOnMainThread(&Resize, 0, false));
            asking.Start();
            asking.Join();
        };
        host.Run(static () => { });
        // The second and third entries come from the two held requests before Leave. The request
        // within the first frame, the one that isn't held and the one after Leave add none.
        Assert.Equal([(new(800, 450), false), (new(640, 360), true), (new(640, 360), true)], frames);
    }

    /// <summary>Comes where the loop takes its events, and keeps it there as Windows does.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Resize(nint nothing)
    {
        using SDLOpaquePointerArray<SDL_Window> windows = SDL_GetWindows()!;
        SDL_SetWindowSize(windows[0], 640, 360);

        // It was pressed just before.
        SDL_Event pressed = new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_SPACE, down = true } };
        SDL_PushEvent(&pressed);

        // The loop's next frame will do for a part that was covered.
        AskForPicture(isHeld: 0);
        // The loop can't go on before this function returns, so these two frames have to be drawn
        // while the events are being pushed.
        AskForPicture();
        AskForPicture();
        World.Current.Leave();
        // After Leave no further frame may begin.
        AskForPicture();
    }

    private static void AskForPicture(int isHeld = 1)
    {
        // The flag travels in data1: 1 stands for a window that is being held in a resize, 0 for
        // an ordinary request.
        SDL_Event exposed = new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = isHeld } };
        SDL_PushEvent(&exposed);
    }
}
