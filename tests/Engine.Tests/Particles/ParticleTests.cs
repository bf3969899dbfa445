using System.Numerics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Particles;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Tests.Gallery;

namespace Quarrowfall.Engine.Tests.Particles;

public sealed class ParticleTests
{
    private static ParticleSystem Make(Action<ParticleSystem> set)
    {
        SceneObject thing = new("thing");
        thing.SetActive(false);
        ParticleSystem system = thing.Add<ParticleSystem>();
        set(system);
        thing.SetActive(true);
        return system;
    }

    [Fact]
    public void Draws()
    {
        using GalleryScene scene = new("particles");
        Node trail = scene.Root.FindDeep("trail")!.Node;
        for (float t = 0; t < 1.2f; t += 1 / 60f)
        {
            trail.LocalPosition = new(330 + 230 * MathF.Cos(t * 4), -180 + 130 * MathF.Sin(t * 8), 0);
            scene.Host.Step();
        }
        scene.DrawAsKept();
    }

    [Fact]
    public void BirthsComeAtTheirRateAndWhatLivesFinishesAfterAStop()
    {
        World world = new();
        ParticleSystem system = Make(system =>
        {
            system.Rate = 10;
            system.Loop = true;
            system.Lifetime = 2;
            system.Bursts.Add(new() { Time = 0.5f, Count = 5 });
        });
        for (int i = 0; i < 8; i++)
            world.Step(0.125);
        Assert.Equal(15, system.Living.Length);

        system.Stop();
        world.Step(1);
        Assert.True(system.IsPlaying);
        world.Step(1.5);
        Assert.False(system.IsPlaying);

        system.Play();
        world.Step(0.25);
        Assert.Equal(2, system.Living.Length);
    }

    [Fact]
    public void OnlyParticlesOfTheWorldStayBehindAndCodeCanSteerThem()
    {
        World world = new();
        Action<ParticleSystem> one = system => system.Lifetime = 100;
        ParticleSystem inWorld = Make(one + (system => system.InWorld = true)), own = Make(one);
        foreach (ParticleSystem system in new[] { inWorld, own })
        {
            system.Node.LocalPosition = new(10, 0, 0);
            system.Emit(1);
            system.Living[0].Velocity = new(0, 4);
            system.Node.LocalPosition = new(50, 0, 0);
        }
        world.Step(0.5);
        Assert.Equal(new Vector2(10, 2), inWorld.Living[0].Position);
        Assert.Equal(new Vector2(0, 2), own.Living[0].Position);
        Assert.Equal(inWorld.Bounds.Center - new Vector2(10, 2), own.Bounds.Center - new Vector2(50, 2));
    }

    [Fact]
    public void APrewarmedSystemStartsFullWhereItWasPutAndAllocatesNothing()
    {
        World world = new();
        ParticleSystem system = Make(system => (system.Rate, system.Loop, system.Prewarm, system.InWorld, system.Lifetime) = (20, true, true, true, 3));
        system.Node.LocalPosition = new(7, 0, 0);
        world.Step(0.1);
        Assert.InRange(system.Living.Length, 57, 62);
        Assert.Equal(7, system.Living[0].Position.X);

        for (int i = 0; i < 100; i++)
            world.Step(0.02);
        Assert.Equal(0, Allocated.By(() =>
        {
            for (int i = 0; i < 100; i++)
                world.Step(0.02);
        }));
    }
}
