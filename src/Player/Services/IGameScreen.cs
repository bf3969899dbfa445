namespace Game;

/// <summary>What everybody may ask of the town's screen, with its counters and buttons, without knowing how it is made.</summary>
public interface IGameScreen
{
    /// <summary>It is there, or on its way.</summary>
    bool IsShown { get; }

    /// <summary>It slides in or out.</summary>
    bool IsMoving { get; }

    /// <summary>Brings what the player shall see grow for a moment, if the rest is away: his coins and the town's prestige.</summary>
    void ShowCounters();

    /// <summary>The part of the screen's height that the counters take.</summary>
    float CountersShare { get; }

    /// <summary>The part of the screen's height that the buttons for a selected thing take from words over them; the further aside the words stand, the less.</summary>
    /// <param name="left">Where the words begin, in pixels.</param>
    /// <param name="right">Where they end.</param>
    float GetDeedsShare(float left, float right);

    /// <summary>The room between the buttons at both sides, beside something that reaches from one height to another; all in pixels.</summary>
    (float Left, float Right) FindRoomBetweenButtons(float bottom, float top);

    /// <summary>Shows a short line over the screen.</summary>
    /// <param name="values">Put into the text's places.</param>
    void Say(string term, params string[] values);

    /// <summary>Shows a finished text in the same way.</summary>
    /// <param name="isAlone">Older lines go for it.</param>
    void Tell(string text, bool isAlone = false);

    /// <summary>Where a part of the screen stands; null where there is no such place.</summary>
    Node? PlaceOf(string part);

    /// <summary>Lets the picture of something that the player has got fly to where it is counted.</summary>
    /// <param name="from">What it flies away from, on the screen or in the town; the middle of the screen without it.</param>
    /// <param name="pieces">How many pictures fly, one after the other.</param>
    /// <param name="delay">Seconds until they leave.</param>
    void Receive(RewardName kind, string picture, Node? from = null, int pieces = 1, float delay = 0);

    /// <summary>The player has got something already, but sees it leave only after so many seconds. Its number stands still until it arrives.</summary>
    void Withhold(RewardName kind, float seconds);
}

/// <summary>The screen of this run of the game.</summary>
public sealed class GameScreen
{
    private static readonly NoScreen None = new();

    private IGameScreen screen = None;

    public static IGameScreen Current
    {
        get => World.Current.Part<GameScreen>().screen is var screen && Entity.Exists(screen) ? screen : None;
        set => World.Current.Part<GameScreen>().screen = value;
    }

    /// <summary>Where no town is, as beside a level that is played alone.</summary>
    private sealed class NoScreen : IGameScreen
    {
        public bool IsShown => false;
        public bool IsMoving => false;

        public void ShowCounters()
        {
        }

        public float CountersShare => 0;

        public float GetDeedsShare(float left, float right) => 0;

        public (float Left, float Right) FindRoomBetweenButtons(float bottom, float top) => (0, Screen.Width);

        public void Say(string term, params string[] values)
        {
        }

        public void Tell(string text, bool isAlone = false)
        {
        }

        public Node? PlaceOf(string part) => null;

        public void Receive(RewardName kind, string picture, Node? from = null, int pieces = 1, float delay = 0)
        {
        }

        public void Withhold(RewardName kind, float seconds)
        {
        }
    }
}
