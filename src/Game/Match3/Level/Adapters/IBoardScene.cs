namespace MatchGame;

/// <summary>Switches the board's part of the scene: to the town and back, or off and on for another level.</summary>
public interface IBoardScene
{
    void SwitchToTown();

    /// <summary>Begins the level of the present start record, after whatever is shown in between.</summary>
    void RestartMatchGame();

    /// <summary>The level that the story has after this one; null at its end.</summary>
    LoadMatch3Game? GetNextLevel(LoadMatch3Game level);
}

/// <summary>The scene in which the level runs.</summary>
public static class BoardScene
{
    public static IBoardScene Current { get; set; } = new BoardAlone();

    /// <summary>A board without a town: there is nowhere to go, and a new level begins at once.</summary>
    private sealed class BoardAlone : IBoardScene
    {
        public void SwitchToTown() => Tween.Delay(0, static () => GameControllerBase.Instance.Object.SetActive(false)).Start();

        public LoadMatch3Game? GetNextLevel(LoadMatch3Game level) => null;

        public void RestartMatchGame() => Tween.Delay(0, static () =>
        {
            SceneObject board = GameControllerBase.Instance.Object;
            board.SetActive(false);
            board.SetActive(true);
        }).Start();
    }
}
