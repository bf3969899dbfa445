using Game;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Tests;

/// <summary>A player who starts the game, plays, closes it and comes back later, on a clock that the test drives.</summary>
public sealed class GameRun : IDisposable
{
    private readonly DataFolder folder = new();
    private DateTime now = new(2025, 3, 10, 12, 0, 0, DateTimeKind.Utc);
    private World world = null!;

    public GameRun()
    {
        Resources.AddBuiltIn();
        Start();
    }

    public GameState Player { get; private set; } = null!;

    public void Play(double seconds)
    {
        for (; seconds > 0; seconds -= 5)
            world.Step(Math.Min(seconds, 5));
    }

    /// <summary>Closes the game for a while and starts it again.</summary>
    public void Leave(double seconds) => Leave(world.Clock.UtcNow.AddSeconds(seconds));

    /// <summary>Closes the game and starts it again when the device's clock shows something else.</summary>
    /// <param name="told">What the web answers about the time. The server's questions may have opened the player's state before.</param>
    public void Leave(DateTime until, DateTime? told = null)
    {
        world.Quit();
        now = until;
        Start(told);
    }

    /// <summary>The power fails, and the machine comes back with another time.</summary>
    public void LosePower(double seconds)
    {
        now = world.Clock.UtcNow.AddSeconds(seconds);
        Start();
    }

    public void Dispose()
    {
        folder.Dispose();
    }

    private void Start(DateTime? told = null)
    {
        world = new(new Clock(now));
        Player = State.Player;
        if (told is { } time)
            GameClock.Current.FollowWeb(time);
        new SceneObject("Player").Add<LevelPlayer>();
        Player.Synchronize(() => { }, error => Assert.Fail($"{error}"));
    }
}
