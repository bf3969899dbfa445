namespace Quarrowfall.Operator;

/// <summary>The online table in which translators work: a term key in the first cell of each row. Rows are counted from 0, the heading.</summary>
public interface ITermSheet
{
    /// <summary>The keys below the heading; an empty text for a row without one.</summary>
    Task<IReadOnlyList<string>> Read();

    /// <summary>Inserts empty rows before a row and writes keys into the first of them.</summary>
    Task Insert(int row, int count, IReadOnlyList<string> keys);
}
