namespace MatchGame;

/// <summary>The pool out of which cells with a random element draw theirs; each entry comes once.</summary>
public sealed class RandomElementController : Component
{
    private readonly List<ElementDescription> _randomElements = [];

    public void Init(RandomElementDescription[]? randomElements)
    {
        _randomElements.Clear();
        foreach (RandomElementDescription entry in randomElements ?? [])
            _randomElements.AddRange(Enumerable.Repeat(entry.Description, entry.Quantity));
        Common.ShuffleList(_randomElements);
    }

    /// <summary>Takes an element out of the pool and puts it where the open one stood; nothing when the pool is empty.</summary>
    public ElementDescription GetRandomDescription(ElementDescription open) =>
        (_randomElements.TakeRandom() ?? new()) with { m_Row = open.m_Row, m_Column = open.m_Column, m_pos = open.m_pos };
}
