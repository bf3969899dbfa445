namespace MatchGame;

/// <summary>Finds on the board what a step of a lesson speaks of, as far as it is there.</summary>
internal static class StepOnBoard
{
    /// <returns>Cells, and whether the player can use them in the step.</returns>
    public static List<(CellView Cell, bool IsOpen)> FindCells(TutorialStepDescription step)
    {
        List<(CellView, bool)> found = [];
        foreach (TutorialHighlightedCellDescription wanted in step.m_HighlightedCells ?? [])
        {
            CellView? cell = wanted.m_CellType == HighlightedCellType.Charged ? FindSuper(wanted) : CellAt(wanted.m_CellRow, wanted.m_CellColumn);
            if (cell != null && (wanted.m_CellType != HighlightedCellType.Carpet || cell.IsCellHasCarpet))
                found.Add((cell, wanted.m_CellType == HighlightedCellType.Active || AsksForDoubleTap(step, wanted)));
        }
        return found;
    }

    /// <summary>Words about a super element that no tap ends wait until the player has fired it.</summary>
    private static bool AsksForDoubleTap(TutorialStepDescription step, TutorialHighlightedCellDescription shown) =>
        shown.m_CellType == HighlightedCellType.Charged && step is { m_PressToContinue: false, m_CreateFade: true };

    /// <summary>The super element nearest to where it was expected.</summary>
    private static CellView? FindSuper(TutorialHighlightedCellDescription expected) => SuperCells.CalculateSuperCells()
        .MinBy(cell => Math.Abs(cell.CellModel.m_row - expected.m_CellRow) + Math.Abs(cell.CellModel.m_column - expected.m_CellColumn));

    /// <summary>The move that a step asks for; a double tap leads from a cell to itself. Null when there is none that the board allows.</summary>
    public static (CellView From, CellView To)? MoveOf(TutorialStepDescription step) =>
        (step.m_DoubleArrows ?? []).Select(MoveOf).FirstOrDefault(static move => move is not null)
        ?? ((step.m_HighlightedCells ?? []).FirstOrDefault(shown => AsksForDoubleTap(step, shown)) is { } charged && FindSuper(charged) is var super && super != null ? (super, super) : null);

    private static (CellView From, CellView To)? MoveOf(TutorialDoubleArrowDescription arrow)
    {
        CellView? from = CellAt(arrow.m_FirstElementY, arrow.m_FirstElementX), to = CellAt(arrow.m_SecondElementY, arrow.m_SecondElementX);
        return from != null && to != null && PossibleMatchController.IsMove(from, to) ? (from, to) : null;
    }

    /// <summary>A step that asks for a move between some cells can be done. One that asks for none always can.</summary>
    public static bool CanMoveBetween(CellView[] cells) => cells.Length == 0
        || Array.Exists(cells, from => from.Holds(ElementType.Super) && from.HasFreeElement() || Array.Exists(cells, to => PossibleMatchController.IsMove(from, to)));

    public static CellView? CellAt(int row, int column) => GameControllerBase.GameFieldController.GetCellView(row, column);
}
