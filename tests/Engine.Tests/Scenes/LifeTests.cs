using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Scenes;

public class LifeTests
{
    private static readonly List<string> Told = [];
    private readonly World world = new();

    public LifeTests() => Told.Clear();

    private class Teller : Component
    {
        public Action<Teller>? WhenCreated;
        protected internal override void OnCreated()
        {
            Told.Add($"{Name} created");
            WhenCreated?.Invoke(this);
        }
        protected internal override void OnEnabled() => Told.Add($"{Name} enabled{(Node.Children.All(child => child.Object.IsActiveInScene) ? "" : " too early")}");
        protected internal override void OnStarted() => Told.Add($"{Name} started");
        protected internal override void OnUpdate() => Told.Add($"{Name} update");
        protected internal override void OnDisabled() => Told.Add($"{Name} disabled");
        protected internal override void OnDestroyed() => Told.Add($"{Name} destroyed");
    }

    private sealed class Faulty : Component
    {
        protected internal override void OnUpdate() => throw new InvalidOperationException("on purpose");
    }

    private SceneObject Family(bool active = true)
    {
        SceneObject parent = new("parent");
        parent.SetActive(false);
        new SceneObject("child", parent.Node).Add<Teller>();
        parent.Add<Teller>();
        parent.SetActive(active);
        return parent;
    }

    private string[] Take()
    {
        string[] told = [.. Told];
        Told.Clear();
        return told;
    }

    [Fact]
    public void WhatIsAwaitedWhileMinimisingGoesOnBeforeTheGameCloses()
    {
        TaskCompletionSource answer = new();
        world.Paused += async _ =>
        {
            await answer.Task;
            Told.Add("answered");
        };
        world.Quitting += static () => Told.Add("closed");
        world.Pause(true);
        answer.SetResult();
        Assert.Empty(Take());
        world.Quit();
        Assert.Equal(["answered", "closed"], Take());
    }

    [Fact]
    public void CallbacksRunInTheirOrderThroughTheSubtree()
    {
        SceneObject parent = Family();
        Assert.Equal(["parent created", "child created", "parent enabled", "child enabled"], Take());
        world.Step(0.02);
        Assert.Equal(["parent started", "child started", "parent update", "child update"], Take());
        parent.SetActive(false);
        parent.SetActive(true);
        Assert.Equal(["parent disabled", "child disabled", "parent enabled", "child enabled"], Take());
        parent.Destroy();
        Assert.Empty(Take());
        Assert.True(parent);
        Assert.Null(world.Find("parent"));
        world.Step(0.02);
        Assert.Equal(["parent update", "child update", "parent disabled", "child disabled", "parent destroyed", "child destroyed"], Take());
        Assert.True(parent == null);
        Assert.Throws<DestroyedException>(() => parent!.Node.WorldPosition);
    }

    [Fact]
    public void AnObjectThatSwitchesItselfOffWhileCreatedIsNeitherEnabledNorStarted()
    {
        SceneObject one = new("one");
        one.SetActive(false);
        one.Add<Teller>().WhenCreated = static teller => teller.Object.SetActive(false);
        one.SetActive(true);
        world.Step(0.02);
        Assert.Equal(["one created"], Take());
        one.SetActive(true);
        world.Step(0.02);
        Assert.Equal(["one enabled", "one started", "one update"], Take());
    }

    [Fact]
    public void AnErrorInOneCallbackLeavesTheOthersRunning()
    {
        new SceneObject("broken").Add<Faulty>();
        new SceneObject("fine").Add<Teller>();
        world.Step(0.02);
        world.Step(0.02);
        Assert.Equal(2, Told.Count(line => line == "fine update"));
    }

    [Fact]
    public void RoutinesEndForGoodWithTheirObjectAndGiveBackWhatTheyHold()
    {
        bool isHeld = false;
        int steps = 0;
        IEnumerator<Wait> Hold()
        {
            isHeld = true;
            try
            {
                while (true)
                {
                    steps++;
                    yield return Wait.Seconds(0.05f);
                }
            }
            finally
            {
                isHeld = false;
            }
        }

        Teller owner = new SceneObject("owner").Add<Teller>();
        Routine routine = owner.Run(Hold());
        Assert.True(isHeld);
        for (int frame = 0; frame < 6; frame++)
            world.Step(1 / 60.0);
        Assert.Equal(3, steps);
        owner.Enabled = false;
        Assert.True(routine.IsRunning);
        owner.Object.SetActive(false);
        Assert.False(isHeld);
        owner.Object.SetActive(true);
        world.Step(1);
        Assert.Equal(3, steps);
    }

    [Fact]
    public void ReparentingKeepsThePlaceAndFollowsTheNewParentsSwitch()
    {
        SceneObject far = new("far"), off = new("off"), moved = new("moved");
        far.Node.LocalPosition = new(3, 4, -1);
        far.Node.LocalScale = new(2, 2, 1);
        far.Node.LocalRotation = new(0, 0, 90);
        moved.Node.LocalPosition = new(1, 1, 0);
        moved.Node.SetParent(far.Node);
        Assert.Equal(1, moved.Node.WorldPosition.X, 4);
        Assert.Equal(-1.5f, moved.Node.LocalPosition.X, 4);
        off.SetActive(false);
        moved.Add<Teller>();
        Take();
        moved.Node.SetParent(off.Node);
        Assert.Equal(["moved disabled"], Take());
        Assert.Throws<ArgumentException>(() => off.Node.SetParent(moved.Node));
    }
}
