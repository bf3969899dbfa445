using System.Diagnostics.CodeAnalysis;

namespace MatchGame;

/// <summary>One cell of the board on the screen: what lies in it and under it.</summary>
public abstract class CellViewBase : Component
{
    public CellBase CellModel
    {
        get;
        set
        {
            field = value;

            // A hole is never shown and never touched.
            if (value.IsHole())
                Object.SetActive(false);
        }
    } = null!;

    /// <summary>The view of the element in the cell, or none. Every change of a cell's element goes through here.</summary>
    public GameElementBaseView? ElementView
    {
        get;
        set
        {
            field = value;
            IsCellEmpty = value == null;
        }
    }

    /// <summary>The carpet under the cell, or none.</summary>
    public CarpetView? CarpetView { get; set; }

    [MemberNotNullWhen(false, nameof(ElementView))]
    public bool IsCellEmpty { get; set; } = true;

    [MemberNotNullWhen(true, nameof(CarpetView))]
    public bool IsCellHasCarpet => CarpetView != null;

    public bool IsEqual(CellViewBase other) =>
        CellModel.m_row == other.CellModel.m_row && CellModel.m_column == other.CellModel.m_column;
}
