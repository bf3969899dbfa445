/*
 * Keeps a chain's strength and its two ends, which are read from the description, while
 * ChainView.TryKill drives the level down.
 */
namespace MatchGame;

/// <summary>Holds two neighbouring cells together; nothing in them moves or is hit until it breaks.</summary>
public sealed class ChainModel(ChainDescription description)
{
    public enum ChainLevels
    {
        None,
        Level1,
        Level2,
        Level3,
    }

    public enum ChainStates
    {
        Active,
        Kill,
    }

    public ChainLevels Level { get; private set; } = description.m_Level;
    public ChainStates State { get; private set; }
    public int FirstElementRow => description.m_FirstElementRow;
    public int FirstElementColumn => description.m_FirstElementColumn;
    public int SecondElementRow => description.m_SecondElementRow;
    public int SecondElementColumn => description.m_SecondElementColumn;

    /// <summary>
    /// Level2 takes two hits: the first leaves Level1, the second sets Kill and keeps Level1. A
    /// chain at None is killed by its first hit.
    /// </summary>
    public void DowngradeChainLevel()
    {
        if (Level > ChainLevels.Level1)
            Level--;
        else
            State = ChainStates.Kill;
    }
}
