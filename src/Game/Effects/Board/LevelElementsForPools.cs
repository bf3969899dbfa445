namespace MatchGame;

/// <summary>The kinds of things that a level holds; effects are made ready only for them.</summary>
public sealed class LevelElementsForPools
{
    private readonly HashSet<string> elements = [];

    public void Add(string name) => elements.Add(name);

    public bool IsHasElement(string name) => elements.Contains(name);
}
