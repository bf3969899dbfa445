using BenchmarkDotNet.Attributes;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Tweens;

namespace Quarrowfall.Bench;

/// <summary>More tweens than a cascade on the board starts; a frame of them must allocate nothing.</summary>
[MemoryDiagnoser]
public class TweenBench
{
    private World world = null!;

    [GlobalSetup]
    public void Start()
    {
        world = new();
        for (int i = 0; i < 1000; i++)
            Tween.Move(new SceneObject("thing"), 1).To(5, 5).PingPong().Start();
    }

    [Benchmark]
    public void FrameOf1000Tweens() => world.Step(1 / 60.0);
}
