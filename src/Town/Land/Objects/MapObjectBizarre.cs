namespace Quarrowfall.Town.Land.Objects;

/// <summary>Makes an object take only some cells of its rectangle: the others stay free for other things.</summary>
public sealed class MapObjectBizarre : Component
{
    /// <summary>Row by row from the nearest cell on, a row running to the upper right.</summary>
    [Setting] private bool[] m_OccupiedCells = [];

    internal bool Takes(int column, int row, int columns) => m_OccupiedCells[column + row * columns];
}
