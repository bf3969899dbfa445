using BenchmarkDotNet.Attributes;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Dialogues;
using SDL;
using static SDL.SDL3;

namespace Quarrowfall.Bench;

/// <summary>
/// The whole game, open on a town of 600 things besides its roads, at the widest view: a frame's update, and queueing what it draws
/// without sending it to the card. Both together may take 4 ms.
/// </summary>
[InvocationCount(8), MemoryDiagnoser]
public unsafe class TownBench
{
    private const int Things = 600, SecondsToOpen = 12, SecondsToRest = 3;

    private HeadlessHost host = null!;
    private SceneView view = null!;
    private SdlRenderer renderer = null!;

    [GlobalSetup]
    public void Open()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        host = new();
        Renderer.Current = renderer = new(SDL_CreateWindow("town", 1334, 750, 0));
        view = host.World.Part<SceneView>();
        SceneLoader.Load("game");
        Tutorials.Tutorial.CompleteAllTutorials();
        host.Run(SecondsToOpen);
        while (Stage.Current.IsSpeaking)
        {
            CutSceneManager.Instance.ShowNextDialogBox();
            host.Run(1);
        }
        Map town = Map.Instance!;
        while (town.MapObjectsController.Objects.Count(static thing => !thing.IsFlat) < Things && town.AddObject("d_lantern") != null)
        {
        }
        town.mapPanZoom.ZoomTo(town.mapPanZoom.pinchMax, default, 0.1f);
        host.Run(SecondsToRest);
        view.DrawScreen(renderer);
    }

    [GlobalCleanup]
    public void Close() => host.Dispose();

    [IterationCleanup]
    public void Flush() => renderer.Present();

    [Benchmark]
    public void Update() => host.Step();

    [Benchmark]
    public void Draw() => view.DrawScreen(renderer);
}
