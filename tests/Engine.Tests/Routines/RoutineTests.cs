using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Routines;

/// <summary>A routine that waits for something else to call back.</summary>
public sealed class RoutineTests
{
    private readonly World world = new();
    private readonly List<string> told = [];
    private Action call = static () => { };

    private sealed class Owner : Component;

    private Routine Run(params Action<Action>[] works)
    {
        return new SceneObject("owner").Add<Owner>().Run(Steps());

        IEnumerator<Wait> Steps()
        {
            try
            {
                foreach (Action<Action> work in works)
                {
                    yield return Wait.Call(work);
                    told.Add("goes on");
                }
            }
            finally
            {
                told.Add("end");
            }
        }
    }

    [Fact]
    public void WhatHasCalledAlreadyIsNotWaitedFor()
    {
        Run(static done => done(), static done => done());
        Assert.Equal(["goes on", "goes on", "end"], told);
    }

    [Fact]
    public void GoesOnInsideTheFirstCallAndHearsNoSecondOne()
    {
        Routine routine = Run(done => call = done, static _ => { });
        world.Step(1);
        Assert.Empty(told);
        call();
        Assert.Equal(["goes on"], told);
        call();
        world.Step(1);
        Assert.Equal(["goes on"], told);
        Assert.True(routine.IsRunning);
    }

    [Fact]
    public void ACallAfterTheRoutinesEndChangesNothing()
    {
        Run(done => call = done).Stop();
        call();
        world.Step(1);
        Assert.Equal(["end"], told);
    }

    [Fact]
    public void AnErrorAtTheBeginningEndsTheRoutine()
    {
        List<string> faults = [];
        Log.Faults += faults.Add;
        try
        {
            Routine routine = Run(done =>
            {
                call = done;
                throw new InvalidOperationException("on purpose");
            });
            call();
            Assert.False(routine.IsRunning);
            Assert.Equal(["end"], told);
            Assert.Contains("on purpose", Assert.Single(faults));
        }
        finally
        {
            Log.Faults -= faults.Add;
        }
    }

    [Fact]
    public void AnErrorInStepsThatMayFailEndsOnlyThem()
    {
        List<string> faults = [];
        Log.Faults += faults.Add;
        try
        {
            Routine routine = new SceneObject("owner").Add<Owner>().Run(Steps());
            Assert.Equal(["first ends", "next"], told);
            call();
            Assert.Equal(["first ends", "next", "last"], told);
            Assert.False(routine.IsRunning);
            Assert.Equal(2, faults.Count);
        }
        finally
        {
            Log.Faults -= faults.Add;
        }

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Try(Fail("first ends", static _ => throw new InvalidOperationException("at once")));
            told.Add("next");
            yield return Wait.Try(Fail("", done => call = done));
            told.Add("last");
        }

        IEnumerator<Wait> Fail(string end, Action<Action> begin)
        {
            try
            {
                yield return Wait.For(Deeper(begin));
            }
            finally
            {
                if (end != "")
                    told.Add(end);
            }
        }

        static IEnumerator<Wait> Deeper(Action<Action> begin)
        {
            yield return Wait.Call(begin);
            throw new InvalidOperationException("later");
        }
    }
}
