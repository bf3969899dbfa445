using System.Diagnostics.CodeAnalysis;

namespace MatchGame;

/// <summary>One cell of the board on the screen: what lies in it and under it.</summary>
public abstract class CellViewBase : Component
{
    private CellBase m_CellModel = null!;
    private GameElementBaseView? m_ElementView;

    public CellBase CellModel
    {
        get => m_CellModel;
        set
        {
            m_CellModel = value;
            Init();
        }
    }

    /// <summary>The view of the element in the cell, or none. Every change of a cell's element goes through here.</summary>
    public GameElementBaseView? ElementView
    {
        get => m_ElementView;
        set
        {
            m_ElementView = value;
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

    /// <summary>A hole is never shown and never touched.</summary>
    private void Init()
    {
        if (m_CellModel.IsHole())
            Object.SetActive(false);
    }
}
