namespace Game;

public interface IQuests
{
    /// <summary>No level is left to play.</summary>
    bool AreLevelsComplete { get; }

    int CompletionsOf(string questId);
}

/// <summary>Before there are quests.</summary>
internal sealed class NoQuests : IQuests
{
    public bool AreLevelsComplete => false;

    public int CompletionsOf(string questId) => 0;
}
