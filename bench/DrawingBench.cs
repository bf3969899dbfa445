/*
 * Compares the engine's cost of queueing sprites with that of plain SDL geometry calls. Open makes
 * two windows with a renderer each, and one scene whose nodes Engine turns. Both benchmarks
 * advance the same angle and take their places from PlaceOf, so they queue a like picture. Flush
 * presents both renderers between iterations, outside the measured time.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Scenes;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Bench;

/// <summary>
/// Queues 1,000 turning sprites, without sending them to the card or showing them: once as the engine does it, from the scene,
/// and once with nothing but a call of SDL for each. The engine may take at most twice as long.
/// </summary>
[InvocationCount(64), MemoryDiagnoser]
public unsafe class DrawingBench
{
    private const int Count = 1000;

    private readonly List<Node> nodes = [];
    private SdlRenderer renderer = null!;
    private SceneView view = null!;
    private SDL_Renderer* bareRenderer;
    private SDL_Texture* bareTexture;
    private float turn;

    [GlobalSetup]
    public void Open()
    {
        // The hint must come before SDL_Init, which chooses the video driver.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        Renderer.Current = renderer = new(SDL_CreateWindow("engine", 1334, 750, 0));
        bareRenderer = SDL_CreateRenderer(SDL_CreateWindow("bare", 1334, 750, 0), (Utf8String)null);
        bareTexture = SDL_CreateTexture(bareRenderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC, 128, 128);

        Resources.AddBuiltIn();
        World world = new();
        view = world.Part<SceneView>();
        view.IsDriven = true;
        new SceneObject("camera").Add<Camera>();
        for (int i = 0; i < Count; i++)
        {
            SpriteRenderer sprite = new SceneObject("sprite").Add<SpriteRenderer>();
            sprite.Sprite = Resources.Load<Sprite>("board/chip_red_0");
            sprite.Node.LocalPosition = PlaceOf(i);
            nodes.Add(sprite.Node);
        }
        // One step and one draw happen here, so that the first frame's work isn't measured.
        world.Step(0);
        view.DrawScreen(renderer);
    }

    [IterationCleanup]
    public void Flush()
    {
        renderer.Present();
        SDL_RenderPresent(bareRenderer);
    }

    [Benchmark(Baseline = true)]
    public void Bare()
    {
        turn += 1;
        SDL_Vertex* corners = stackalloc SDL_Vertex[4];
        // Two triangles, 0-1-2 and 2-1-3, share an edge, so four corners are enough for six
        // indices.
        int* order = stackalloc int[] { 0, 1, 2, 2, 1, 3 };
        for (int i = 0; i < Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
            Vector3 at = PlaceOf(i) * 100;
            for (int corner = 0; corner < 4; corner++)
            {
                // Integer division makes y the row: corner 2 gives x 0, y 1, and so across -38, up
                // 38.
                float x = corner % 2, y = corner / 2, across = (x - 0.5f) * 76, up = (y - 0.5f) * 76;
                // The origin is the middle of the 1334 by 750 window. SDL's y runs downwards,
                // hence the subtractions and the flipped texture y.
                corners[corner] = new()
                {
                    position = new() { x = 667 + at.X + across * cos - up * sin, y = 375 - at.Y - across * sin - up * cos },
                    color = new() { r = 1, g = 1, b = 1, a = 1 },
                    tex_coord = new() { x = x, y = 1 - y },
                };
            }
            SDL_RenderGeometry(bareRenderer, bareTexture, corners, 4, order, 6);
        }
    }

    [Benchmark]
    public void Engine()
    {
        turn += 1;
        foreach (Node node in nodes)
            node.LocalRotation = new(0, 0, turn);
        // Called directly instead of through World.Step, which keeps the rest of a frame's update
        // out of the figure.
        view.Collect();
        view.DrawScreen(renderer);
    }

    /// <summary>
    /// Rows of 40: index 999 is column 39, row 24, at 5.7, 3.32.
    /// </summary>
    private static Vector3 PlaceOf(int index) => new(index % 40 * 0.3f - 6, index / 40 * 0.28f - 3.4f, 0);
}
