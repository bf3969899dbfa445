namespace Quarrowfall.Kit.Screens;

/// <summary>What everybody may ask of the town's screen, with its counters and buttons, without knowing how it is made.</summary>
public interface IGameScreen
{
    /// <summary>Shows a short line over the screen.</summary>
    void Say(string term);

    /// <summary>Lets the picture of something that the player has got fly to where it is counted.</summary>
    /// <param name="kind">The name of the reward's kind.</param>
    /// <param name="from">What it flies away from; the middle of the screen without it.</param>
    void Receive(string kind, string picture, Node? from = null);
}

/// <summary>The screen of this run of the game.</summary>
public sealed class GameScreen
{
    private IGameScreen screen = new NoScreen();

    public static IGameScreen Current
    {
        get => World.Current.Part<GameScreen>().screen;
        set => World.Current.Part<GameScreen>().screen = value;
    }

    /// <summary>Where no town is, as beside a level that is played alone.</summary>
    private sealed class NoScreen : IGameScreen
    {
        public void Say(string term)
        {
        }

        public void Receive(string kind, string picture, Node? from = null)
        {
        }
    }
}
