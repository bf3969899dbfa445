using System.Numerics;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;
using Quests;

namespace Quarrowfall.Town.Tests;

/// <summary>For tests in which the whole game runs, with a save of its own. It can die at any time and start again.</summary>
public abstract class PlayedGame : IDisposable
{
    protected DataFolder Folder { get; } = new();

    /// <summary>Exceptions after which the game has gone on. Whoever provokes one takes it out again.</summary>
    protected List<string> Failures { get; } = [];

    private readonly bool withOpening;

    /// <param name="withOpening">A new player is shown first what has happened to the town.</param>
    protected PlayedGame(bool withOpening = false)
    {
        this.withOpening = withOpening;
        Log.Faults += Note;
        Start();
    }

    protected HeadlessHost Host { get; private set; } = null!;

    public void Dispose()
    {
        Log.Faults -= Note;
        Host.Dispose();
        Folder.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(Failures);
    }

    private void Note(string fault)
    {
        // Only exceptions come with the way that led to them.
        if (fault.Contains('\n'))
            Failures.Add(fault);
    }

    /// <summary>What ran before is simply gone, as after a power cut.</summary>
    /// <param name="later">By so much the device's clock is ahead of the first start.</param>
    protected void Start(TimeSpan later = default)
    {
        Host?.Dispose();
        Host = new(Folder.Path);
        Rand.Default.Seed = 1;
        Host.World.Clock.MoveDeviceClock(later);
        Assert.True(SceneLoader.Load("game"));
        if (!withOpening)
            OpenTown.SkipOpening();
    }

    protected void StartInTown(TimeSpan later = default)
    {
        Start(later);
        OpenTown.WaitFor(Host);
    }

    /// <summary>Every quest is won, so that nobody in the town has anything to say.</summary>
    protected void StartAfterStory()
    {
        Host.Run(4);
        State.Player.UsedQuests = new(GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles.Select(static puzzle => KeyValuePair.Create((object)puzzle.ID, (object?)"1")));
        State.Player.Save(force: true);
        StartInTown();
    }

    /// <summary>The next start reads it in place of the game's own.</summary>
    protected static void Download(string configuration, string text)
    {
        string path = ABTestingData.PathOfConfig(configuration);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <param name="place">In pixels.</param>
    protected void Tap(Vector2 place)
    {
        Input.Queue.TouchDown(0, place);
        Host.Step();
        Input.Queue.TouchUp(0, place);
        Host.Step();
    }
}
