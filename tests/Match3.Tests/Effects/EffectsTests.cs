/*
 * Runs effects from the EffectsManager of a small stage and checks where they leave their nodes,
 * and when and how often they report. The usual path is GetEffect, then the configuration with its
 * nodes and callbacks, then Play, after which the stage is run for a set time. Callbacks write
 * into lists or counters, which show order and repetition. The test class is created anew for each
 * case, so every case has its own stage, and Dispose also demands that it logged no faults.
 */
using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Match3.Effects;
using Quarrowfall.Match3.Effects.Actions;
using Quarrowfall.Match3.Effects.Elements;
using Quarrowfall.Match3.Effects.Flights;
using Quarrowfall.Match3.Effects.Stars;

namespace Quarrowfall.Match3.Tests.Effects;

/// <summary>Effects on a real board, because the board waits for what they tell.</summary>
public sealed class EffectsTests : IDisposable
{
    private readonly BoardStage stage = new("bgr");

    public void Dispose()
    {
        Assert.Empty(stage.Faults);
        stage.Dispose();
    }

    private static EffectsManager Effects => GameControllerBase.EffectManager;

    /// <summary>
    /// The node hangs under the root of the effects, so x is its distance from that root. The
    /// flight below relies on this.
    /// </summary>
    private static Node NewNode(float x = 0)
    {
        Node node = new SceneObject("item", Effects.m_effectsTopRoot).Node;
        node.LocalPosition = new(x, 0, 0);
        return node;
    }

    [Theory]
    [InlineData(ERunDirection.Positive, ERunMode.Once, new[] { 0, 0.5, 1, 1, 1 })]
    [InlineData(ERunDirection.Negative, ERunMode.Once, new[] { 1, 0.5, 0, 0, 0 })]
    [InlineData(ERunDirection.PinPong, ERunMode.Loop, new[] { 0, 0.5, 1, 0.5, 0 })]
    [InlineData(ERunDirection.ReversePinPong, ERunMode.Once, new[] { 1, 0.5, 0, 0, 0 })]
    public void ActionsRunBothWaysOnceOrWithoutEnd(ERunDirection direction, ERunMode mode, double[] sizesEveryHalfSecond)
    {
        Node item = NewNode();
        CurveScaleEffectActionSettings settings = new() { m_Duration = 1, m_runDirection = direction, m_runMode = mode, m_scaleCurve = Curve.Linear };
        bool hasEnded = false;
        Effects.Play(new CurveScaleEffectAction(settings, [item]), () => hasEnded = true);
        // Each size is read before the next half second runs, so the values belong to 0, 0.5, 1,
        // 1.5 and 2 s. A looping PinPong needs 2 s for its way there and back; ReversePinPong, run
        // once, stops after the first leg.
        foreach (double size in sizesEveryHalfSecond)
        {
            Assert.Equal(size, item.LocalScale.X, 0.05);
            stage.Run(0.5);
        }
        Assert.Equal(mode == ERunMode.Once, hasEnded);
    }

    /// <summary>Beside the cells there is only sky. At the rim the shadow is gone already, so that no edge cuts it off.</summary>
    [Fact]
    public void AShadowFallsOnlyOnTheBoard()
    {
        Node last = BoardStage.Cell(0, 2).Node;
        // Offsets are in cells from the middle of the last one. The shadow fades over its outer
        // half: at a quarter of a cell it has half its strength, at half a cell, the rim, none.
        foreach ((float cellsBeyond, float shadow) in new[] { (-1, 1), (0, 1), (0.25f, 0.5f), (0.5f, 0), (1, 0) })
            Assert.Equal(shadow, BoardStage.Board.GroundAt(last.Parent!.ToWorld(last.LocalPosition + new Vector3(cellsBeyond * GameConfig.m_CellSpaceX, 0, 0))), 0.01f);
    }

    /// <summary>A task counts on the end, and on the point before it, exactly once each; also where there is nothing to change.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnImageEffectTellsItsPointAndItsEndOnce(bool hasPictures)
    {
        Node item = NewNode();
        if (hasPictures)
            item.Object.Add<Image>();
        ImageEffect effect = Effects.GetEffect(new ImageEffect
        {
            m_alphaSettings = new() { m_Duration = 0.2f },
            m_glowSettings = new() { m_Duration = 0.6f },
            m_scaleSettings = new() { m_Duration = 0.4f, m_Delay = 0.1f },
        });
        List<string> told = [];
        // A share of the whole length, not seconds. The glow is longest with 0.6 s, as the scale
        // ends at 0.1 + 0.4 = 0.5 s, so the point comes at 0.3 s.
        effect.ProgressDelay = 0.5f;
        effect.OnProgressAction = () => told.Add("point");
        effect.Configurate([item]).Play(() => told.Add("end"));
        stage.Run(0.3);
        Assert.Equal(["point"], told);
        stage.Run(1);
        Assert.Equal(["point", "end"], told);
    }

    [Fact]
    public void AFlightReportsEachItemAndEndsWithTheLongest()
    {
        Node near = NewNode(100), far = NewNode(400);
        // At a speed of 400 the near item flies for 0.25 s and the far one for 1 s, so after 0.5 s
        // only the near one has arrived.
        FlyEffect flight = Effects.GetEffect(new FlyEffect { m_flyType = FlyEffect.FlyType.Speed, m_Speed = 400 });
        List<string> told = [];
        // The far item is passed first, so that reports in the order of the list would be noticed.
        flight.Configuration(item => told.Add(item == near ? "near" : "far"), Effects.m_effectsTopRoot.WorldPosition, [far, near]).Play(() => told.Add("end"));
        stage.Run(0.5);
        Assert.Equal(["near"], told);
        Assert.Equal(Vector3.Zero, near.LocalPosition);
        stage.Run(0.7);
        Assert.Equal(["near", "far", "end"], told);
    }

    /// <summary>Whoever shows a swap that isn't to be waits for its end, and finds everything where it was.</summary>
    [Fact]
    public void ASwapInAndOutEndsOnceWhereItBegan()
    {
        Node left = NewNode(), right = NewNode(76);
        int ends = 0;
        float farthest = 0;
        Effects.GetEffect<SwapEffect>().Configuration(left, right, SwapType.InOut).Play(() => ends++);
        for (int i = 0; i < 20; i++)
        {
            stage.Run(0.05);
            farthest = Math.Max(farthest, left.LocalPosition.X);
        }
        Assert.Equal((1, 0, 76), (ends, MathF.Round(left.LocalPosition.X), MathF.Round(right.LocalPosition.X)));
        // The start and the end look alike, so this proves that the left item really went across.
        // The upper bound leaves room to swing a little past the 76.
        Assert.InRange(farthest, 70, 90);
    }

    [Fact]
    public void TheShockOfTwoStarsComesBeforeTheWaveAndGetsWeaker()
    {
        List<(float Distance, float Power)> shock = [];
        int swept = 0, sweptBeforeShock = 0;
        Effects.GetEffect<SuperStarEffect>().WaveConfiguration(8, 8).Configuration(NewNode(), NewNode(76), 3, 4, static () => { }, (x, y, power, _) =>
        {
            // Overwritten by each shock, so in the end it holds how many sweeps came before the
            // last one.
            sweptBeforeShock = swept;
            shock.Add((Vector2.Distance(new(x, y), new(3, 4)), power));
        }, (_, _, _, _) => swept++).Play();
        stage.Run(4);
        Assert.Equal((0, 1), (shock[0].Distance, shock[0].Power));
        // Pairs each shock with the one after it: in the order in which they come, the power may
        // stay equal but not rise.
        Assert.All(shock.Zip(shock.Skip(1)), static pair => Assert.True(pair.First.Power >= pair.Second.Power));
        // More than half of the sweeps must come after the last shock. Above 64 means more calls
        // than the 8 by 8 wave has cells.
        Assert.True(sweptBeforeShock < swept / 2 && swept > 64, $"{sweptBeforeShock} of {swept}");
    }

    [Fact]
    public void SixSoundsAreHeardAtOnceAndTheOldestGivesWay()
    {
        foreach (string sound in new[] { "ExplosionSuperSF7", "ExplosionSuperSF6", "ExplosionSuperSF5", "ExplosionSuperSF4", "DestroyChain", "IceLevelDown", "crystal", "Flower" })
            SoundsAdapter.PlaySound(sound);
        // Eight were asked for and six remain. The last one asked for was played, so a full set
        // doesn't turn new sounds away.
        Assert.Equal(6, SoundsAdapter.GetCountSound());
        Assert.StartsWith("Flower", Sound.Played[^1], StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(EStopMode.ForceStart, 0)]
    [InlineData(EStopMode.Immediate, 20)]
    public void AStoppedMoveGoesBackOrStaysAndTellsNobody(EStopMode mode, float place)
    {
        Node item = NewNode(), parent = item.Parent!;
        // The target point lies at x = -1 and the item is pushed away from it, so a curve of 1
        // times a power of 20 puts it at +20. ForceStart takes that back, Immediate leaves it.
        MoveLocalEffect effect = Effects.GetEffect(new MoveLocalEffect { m_moveSettings = new() { m_moveFunction = Curve.Constant(1), m_movePower = 20 } });
        effect.Configuration(item.WorldPosition - Vector3.UnitX, 1, [item]).Play(static () => Assert.Fail("It was stopped."));
        stage.Run(0.2);
        effect.Stop(mode);
        // Time for a move that wasn't really stopped to go on, or to call its end, which would
        // fail the test.
        stage.Run(2);
        Assert.Equal(place, item.LocalPosition.X, 0.01);
        Assert.Equal(parent, item.Parent);
    }

    /// <summary>Particles hang on things that fly, and go with them when the level is left or the thing is used up.</summary>
    [Fact]
    public void PooledCopiesAreUsedAgainUnlessTheyAreGone()
    {
        SceneObject template = Resources.Load<SceneObject>("effects/particles/burst")!;
        SceneObject first = Effects.Show(template, default, Effects.m_effectsTopRoot);
        Effects.TakeBack(first);
        // Taking back twice must not pool the copy twice, or the two calls below would both hand
        // out the same object.
        Effects.TakeBack(first);
        Assert.Equal(first, Effects.Show(template, default, Effects.m_effectsTopRoot));
        Assert.NotEqual(first, Effects.Show(template, default, Effects.m_effectsTopRoot));

        Node flying = NewNode();
        SceneObject lost = Effects.Show(template, default, flying);
        flying.Object.Destroy();
        stage.Run(0.1);
        // The copy was destroyed with the node it hung on. If it went into the pool, the next Show
        // would hand out a dead object.
        Effects.TakeBack(lost);
        Assert.True(Effects.Show(template, default, Effects.m_effectsTopRoot).IsActive);
    }

    [Fact]
    public void AnElementGoesWithTheLastEffectOnIt()
    {
        GameElementBaseView chip = BoardStage.Cell(0, 0).ElementView!;
        // The cell lets go of the chip first, so that only the count of effects keeps it alive.
        BoardStage.Cell(0, 0).ElementView = null!;
        chip.AddPlayEffect();
        chip.AddPlayEffect();
        chip.DestroyGameObject();
        // One of two effects has ended. The destruction asked for above waits until the count is
        // back at zero.
        chip.RemovePlayEffect();
        stage.Run(0.1);
        Assert.True(chip != null);
        chip!.RemovePlayEffect();
        stage.Run(0.1);
        Assert.True(chip == null);
    }
}
