namespace Game;

/// <summary>The story and its levels, as far as prices, the town's screen and the start-up depend on them.</summary>
public interface IQuests
{
    /// <summary>No level is left to play.</summary>
    bool AreLevelsComplete { get; }

    int CompletionsOf(string questId);

    /// <summary>How reports name what the player is at: the present quest, or "endgame" when there is none.</summary>
    string CurrentQuestId { get; }

    /// <summary>The number of the level that the player has to win next.</summary>
    int GetFirstUncompletedLevel();

    /// <summary>Leads from the town into that level.</summary>
    void StartFirstPossibleMatch3Level();
}

/// <summary>Where no story runs, as beside a level that is played alone.</summary>
internal sealed class NoQuests : IQuests
{
    public bool AreLevelsComplete => false;

    public int CompletionsOf(string questId) => 0;

    public string CurrentQuestId => "endgame";

    public int GetFirstUncompletedLevel() => 1;

    public void StartFirstPossibleMatch3Level()
    {
    }
}
