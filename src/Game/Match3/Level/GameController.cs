namespace MatchGame;

/// <summary>Runs one level from the town's request to its result.</summary>
public sealed class GameController : GameControllerBase
{
    public enum GameState
    {
        Inited,
        Playing,
        FinishGame,
    }

    public GameState State { get; set; }
}
