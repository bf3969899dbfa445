/*
 * Loads the effects scene in a host without a window and plays its effects by name through
 * DemoRoot. One test lets each effect run out, the others interrupt one and look at what is left
 * on the board. Faults from the log are gathered in a list for each test, and an empty list is
 * part of passing.
 */
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Match3.Demonstration;

namespace Quarrowfall.Match3.Tests.Effects;

/// <summary>Whoever makes effects presses one button after the other, without a look at what the one before still shows.</summary>
public sealed class EffectsSceneTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> faults = [];
    private readonly DemoRoot scene;

    public EffectsSceneTests()
    {
        // Subscribed before the scene is loaded, so that faults during loading are gathered too.
        Log.Faults += faults.Add;
        Assert.True(SceneLoader.Load("effects"));
        host.Run(0.5);
        scene = host.World.Find<DemoRoot>()!;
    }

    public void Dispose()
    {
        // Log.Faults outlives the test. Without this, faults of later tests would still be added
        // to this list.
        Log.Faults -= faults.Add;
        host.World.Quit();
        host.Dispose();
    }

    [Fact]
    public void EachCanBeSeenToItsEnd()
    {
        foreach (string effect in scene.Names)
        {
            scene.Show(effect);
            host.Run(3);
            // The list isn't emptied between effects, so the test stops at the first fault and
            // names the effect on show at that moment.
            Assert.True(faults.Count == 0, $"{effect}: {string.Join('\n', faults)}");
        }
    }

    [Theory]
    [InlineData("ExplosionEffect-ExtraBig", 0.3)]
    [InlineData("ExplosionEffect-ExtraBig", 0.7)]
    [InlineData("Explosion Star", 0.3, "2 Fall")]
    [InlineData("Explosion Star", 0.9, "2 Fall")]
    [InlineData("StarEffect", 0.7)]
    [InlineData("SuperStarEffect", 1)]
    [InlineData("8.2 Swap - In Out", 0.05)]
    [InlineData("MoveEffect", 0.1)]
    [InlineData("Move object", 0.05)]
    [InlineData("Delayed fade", 0.1, "Move object")]
    public void WhatIsInterruptedLeavesAWholeBoard(string effect, double seconds, string next = "1 Hint")
    {
        scene.Show(effect);
        host.Run(seconds);
        scene.Show(next);
        // Long enough for late parts of the interrupted effect to show themselves, as well as for
        // the next one to end.
        host.Run(6);
        GameField field = scene.Get<GameField>()!;
        Assert.All(field.Cells, at => Assert.True(field.Item(at) != null && field.Item(at).LocalScale.X > 0.8f, $"{at} is empty"));
        foreach (Node layer in (Node[])[GameControllerBase.EffectManager.m_effectsTopRoot, UiController.Instance.m_ExplosionArea.Node])
            Assert.DoesNotContain(layer.Children, static left => left.Object.IsActive);
        Assert.Empty(faults);
    }

    /// <summary>A wave that is still on its way would sweep away what is shown now.</summary>
    [Fact]
    public void AnInterruptedWaveSweepsNothingMore()
    {
        GameField field = scene.Get<GameField>()!;
        scene.Show("SuperStar");
        host.Run(1.2);
        scene.Show("1 Hint");
        // Taken right after the change, before any frame has run. Later the same nodes must stand
        // in the same cells, not just equal ones.
        Node[] shown = field.Items(field.Cells);
        host.Run(4);
        Assert.Equal(shown, field.Items(field.Cells));
    }
}
