namespace MatchGame;

/// <summary>Collects what stands beside a match or a blow and lets it feel that, once the change itself has been shown.</summary>
public sealed class TouchController : Component
{
    public enum TouchType
    {
        TouchByColor6,
        TouchBySmallStar,
        TouchBySuperStar,
        TouchByBombBonus,
    }

    /// <param name="Id">One wave of touches; some elements feel each wave only once.</param>
    /// <param name="Color">The colour of what was matched.</param>
    public readonly record struct TouchParams(int Id, int Row, int Column, TouchType Type, GameElementColor.Color Color);

    private static readonly (int Up, int Right)[] Sides = [(1, 0), (-1, 0), (0, -1), (0, 1)];

    private readonly List<(CellView Cell, TouchParams Param)> waiting = [];
    private int lastWave;

    /// <summary>Touches everything around a match.</summary>
    public void CreateWaitTouchesAroundCells(CellView[] cells, TouchType type)
    {
        CellView? first = Array.Find(cells, static cell => !cell.IsCellEmpty);
        if (first != null)
            CreateWave(cells, type, MatchColors.Of(first), []);
    }

    /// <summary>Touches everything around one cell but the cells in the list.</summary>
    public void CreateWaitTouchesAroundCells(CellView cell, TouchType type, ICollection<CellView> excludeList) =>
        CreateWave([cell], type, MatchColors.Of(cell), excludeList);

    /// <summary>Delivers all waiting touches, last to what may go off and take the others along.</summary>
    public void StartWaitTouches()
    {
        (CellView Cell, TouchParams Param)[] touches = [.. waiting.OrderBy(static touch => touch.Cell.ElementView is SuperElementBaseView)];
        waiting.Clear();
        foreach ((CellView cell, TouchParams param) in touches)
            if (!cell.IsCellEmpty)
                cell.ElementView.Touch(param);
    }

    /// <summary>The level may be left before the change has been shown.</summary>
    protected override void OnDisabled() => waiting.Clear();

    private void CreateWave(ReadOnlySpan<CellView> cells, TouchType type, GameElementColor.Color color, ICollection<CellView> excluded)
    {
        if (color == GameElementColor.Color.None)
            return;
        lastWave++;
        foreach (CellView cell in cells)
            if (cell.HasFreeElement() && cell.ElementView!.ElementModel.CanTouchOthers())
                foreach ((int up, int right) in Sides)
                {
                    CellView? beside = cell.Beside(up, right);
                    if (beside.HasFreeElement() && beside.ElementView!.ElementModel.CanBeTouched() && !excluded.Contains(beside))
                        waiting.Add((beside, new(lastWave, beside.CellModel.m_row, beside.CellModel.m_column, type, color)));
                }
    }
}
