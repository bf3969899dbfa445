namespace MatchGame;

/// <summary>Switches the board's part of the scene: to the town and back, or off and on for another level.</summary>
public interface IBoardScene
{
    void SwitchToTown();

    /// <summary>Begins the level of the present start record, after whatever is shown in between.</summary>
    void RestartMatchGame();

    /// <summary>The next level of the story that is still to be won; null at its end.</summary>
    LoadMatch3Game? GetNextLevel(LoadMatch3Game level);
}
