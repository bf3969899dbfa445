using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Hosting;

public sealed class NativeMessageTests
{
    private sealed class Shop : Component, INativeMessageTarget
    {
        public readonly List<string> Heard = [];

        public bool OnNativeMessage(string message, string text)
        {
            Heard.Add($"{message} {text} on {Environment.CurrentManagedThreadId}");
            return message == "Paid";
        }
    }

    [Fact]
    public async Task AMessageOfAnyThreadArrivesOnTheMainThreadInTheNextFrame()
    {
        World world = new();
        Shop shop = new SceneObject("Shop").Add<Shop>();
        List<string> told = [];
        void Listen(string message, string trace, LogKind kind) => told.Add(message);
        Log.Written += Listen;
        await Task.Run(() =>
        {
            NativeMessages.Send("Shop", "Paid", "star");
            NativeMessages.Send("Shop", "Unknown");
            NativeMessages.Send("Nobody", "Paid");
        });
        Assert.Empty(shop.Heard);
        int thread = Environment.CurrentManagedThreadId;
        world.Step(0.02);
        Log.Written -= Listen;

        Assert.Equal([$"Paid star on {thread}", $"Unknown  on {thread}"], shop.Heard);
        Assert.Equal(2, told.Count);
    }
}
