namespace MatchGame;

/// <summary>The scene in which the level runs: the game's, or nothing but a board.</summary>
public static class BoardScene
{
    private static readonly BoardAlone Alone = new();

    public static IBoardScene Current => World.Current.Find<IBoardScene>() ?? Alone;

    /// <summary>A board without a town: there is nowhere to go, and a new level begins at once.</summary>
    private sealed class BoardAlone : IBoardScene
    {
        public bool IsWinter => false;

        public string GetQuest(string level) => level;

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
