namespace MatchGame;

/// <summary>The scene around the board: switches to the town and back, or the board off and on for another level, and knows in which light that is played.</summary>
public interface IBoardScene
{
    /// <summary>The town lies in snow, and so does all that is seen behind the board.</summary>
    bool IsWinter { get; }

    /// <summary>The quest of the story that asks for a level, whatever that is called; for any other level its own name.</summary>
    string GetQuest(string level);

    void SwitchToTown();

    /// <summary>Begins the level of the present start record, after whatever is shown in between.</summary>
    void RestartMatchGame();

    /// <summary>The next level of the story that is still to be won; null at its end.</summary>
    LoadMatch3Game? GetNextLevel(LoadMatch3Game level);
}
