namespace MatchGame;

/// <summary>Stands between two neighbouring cells and lets nothing pass.</summary>
public sealed class FenceModel(FenceDescription description)
{
    public enum FenceType
    {
        None,
        Destructible,
        Indestructible,
    }

    public enum Orientation
    {
        Vertical,
        Horizontal,
    }

    public FenceType Type => description.m_Type;
    public int FirstElementRow => description.m_FirstElementRow;
    public int FirstElementColumn => description.m_FirstElementColumn;
    public int SecondElementRow => description.m_SecondElementRow;
    public int SecondElementColumn => description.m_SecondElementColumn;

    /// <summary>Between two cells of one column the fence lies across.</summary>
    public Orientation GetOrientation() => FirstElementColumn == SecondElementColumn ? Orientation.Horizontal : Orientation.Vertical;
}
