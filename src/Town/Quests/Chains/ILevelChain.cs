namespace Quests;

/// <summary>Levels beside the story that are played one after another for somebody, and pay together.</summary>
public interface ILevelChain : IRewards
{
    CitizenName Character { get; }

    /// <summary>The names of the levels, in the order in which they are played.</summary>
    IReadOnlyList<string> Levels { get; }
}
