using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Game.Foundation.Storage;
using Quarrowfall.Game.Tests.Foundation;

namespace Quarrowfall.Game.Tests;

/// <summary>For tests in which the whole game runs, with a save of its own. It can die at any time and start again.</summary>
public abstract class PlayedGame : IDisposable
{
    private readonly DataFolder folder = new();

    protected PlayedGame() => Start();

    protected HeadlessHost Host { get; private set; } = null!;

    public void Dispose()
    {
        Neighbours.Reset();
        Host.Dispose();
        folder.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>What ran before is simply gone, as after a power cut.</summary>
    protected void Start()
    {
        Host?.Dispose();
        Prefs.Reset();
        Host = new(folder.Path);
        Assert.True(SceneLoader.Load("game"));
        OpenTown.SkipOpening();
    }

    protected void StartInTown()
    {
        Start();
        OpenTown.WaitFor(Host);
    }
}
