namespace Quests;

/// <summary>What the story asks of the rest of the game. The areas put themselves in the place of the stand-ins.</summary>
public static class StoryStage
{
    /// <summary>The game is loading or changing the player; the story waits.</summary>
    public static Func<bool> IsBusy { get; set; } = static () => false;

    /// <summary>Leaves the town for the level that was handed to the board.</summary>
    public static Action GoToLevel { get; set; } = static () => { };

    /// <summary>Covers the screen no more: what has to be told after a level can be told now.</summary>
    public static Func<bool> IsTownUncovered { get; set; } = static () => true;

    /// <summary>Everyone without a place of their own.</summary>
    public static void Reset()
    {
        IsBusy = static () => false;
        GoToLevel = static () => { };
        IsTownUncovered = static () => true;
    }
}
