using System.Text;
using BenchmarkDotNet.Attributes;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Templates;

namespace Quarrowfall.Bench;

/// <summary>What the game does all the time: windows come and go, and most of the scene rests.</summary>
[MemoryDiagnoser]
public class SceneBench
{
    private World world = null!;
    private SceneObject template = null!;

    [GlobalSetup]
    public void Fill()
    {
        Resources.AddBuiltIn();
        world = new();
        new SceneObject("camera").Add<Camera>();
        for (int i = 0; i < 500; i++)
        {
            SpriteRenderer sprite = new SceneObject("thing").Add<SpriteRenderer>();
            sprite.Sprite = Resources.Load<Sprite>("board/chip_red_0");
        }
        StringBuilder window = new("<object name=\"window\">");
        for (int i = 1; i < 30; i++)
            window.Append("<object name=\"part\" at=\"0 1\"><spriteRenderer sprite=\"board/chip_red_0\" order=\"1\" /></object>");
        template = TemplateReader.ReadObject("bench/window", Encoding.UTF8.GetBytes(window.Append("</object>").ToString()))!;
        world.Step(0);
    }

    /// <summary>A window of 30 objects.</summary>
    [Benchmark]
    public void CloneAndDestroy() => template.Clone().DestroyNow();

    /// <summary>500 objects of which none does anything; it must allocate nothing.</summary>
    [Benchmark]
    public void FrameAtRest() => world.Step(1 / 60.0);
}
