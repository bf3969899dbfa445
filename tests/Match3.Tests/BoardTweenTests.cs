/*
 * Drives BoardTween by hand through a World that takes no real time. Start begins a tween on the
 * shared owner and notes each value in steps, and Run advances the world frame by frame, so a test
 * can say exactly when a tween must have ended.
 */
using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Match3.Tests;

public class BoardTweenTests
{
    private readonly World world = new();
    private readonly SceneObject owner = new("owner");
    private readonly List<float> steps = [];

    private void Start(object key, float seconds, Action? onEnd = null) =>
        BoardTween.Start(owner, key, Vector2.Zero, Vector2.One, seconds, value => steps.Add(value.X), onEnd);

    private void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            world.Step(1 / 60.0 / world.Clock.Scale);
    }

    [Fact]
    public void TweensThatFollowEachOtherLoseNoTime()
    {
        int ended = 0;
        void Next()
        {
            if (++ended < 12)
                Start(ended, 0.025f, Next);
        }
        Start(0, 0.025f, Next);
        Assert.Empty(steps);
        // 17 frames are 0.283 s, or 11.3 tweens of 0.025 s. A tween lasts 1.5 frames, so rounding
        // each up to 2 would end only 8.
        Run(17);
        Assert.Equal(11, ended);
        Run(2);
        Assert.Equal(12, ended);
    }

    [Fact]
    public void AKeyHasOneTweenAndCanBeCompleted()
    {
        bool isReplacedTold = false, isNextTold = false;
        Start("key", 1, () => isReplacedTold = true);
        // Its end starts a third tween under the key being completed, which that same Complete
        // must leave running.
        Start("key", 1, () => Start("key", 1, () => isNextTold = true));
        Run(3);
        BoardTween.Complete("key");
        Assert.Equal(1, steps[^1]);
        Assert.False(isNextTold);
        BoardTween.Complete("key");
        Assert.True(isNextTold);
        Assert.False(isReplacedTold);
    }

    [Fact]
    public void TheEndComesAlsoWhenTheObjectIsGone()
    {
        bool isTold = false;
        Start("key", 1, () => isTold = true);
        owner.DestroyNow();
        Run(1);
        Assert.True(isTold);
        Assert.Empty(steps);
    }
}
