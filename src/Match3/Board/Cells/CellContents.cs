using System.Diagnostics.CodeAnalysis;

namespace MatchGame;

/// <summary>What the rules ask about the element of a cell. A cell outside the board holds nothing.</summary>
public static class CellContents
{
    /// <summary>The cell exists and holds an element of this kind.</summary>
    public static bool Holds([NotNullWhen(true)] this CellView? cell, ElementType kind) => cell.HeldKind() == kind && kind != ElementType.Empty;

    /// <summary>The kind of the cell's element; Empty for a missing cell too.</summary>
    public static ElementType HeldKind(this CellView? cell) =>
        cell == null || cell.IsCellEmpty ? ElementType.Empty : cell.ElementView.ElementModel.GetElementType();

    /// <summary>Something common that may give its place to a bonus star.</summary>
    public static bool TakesStar(this CellView cell) => !cell.IsCellEmpty && cell.ElementView.ElementModel.CanStarFallOnThisElement();

    public static bool IsColoredCrystalBall(this CellView? cell) =>
        cell != null && !cell.IsCellEmpty && cell.ElementView.ElementModel is GameElementCrystalBall { Type: GameElementCrystalBall.CrystalBallType.Colored };

    /// <summary>A chip of a colour that the level asks for.</summary>
    public static bool IsColorTarget(this CellView cell) => cell.Holds(ElementType.Color6)
        && GameControllerBase.TargetController.Targets.Exists(target =>
            target is Color6Target color && color.Color == cell.ElementView!.ElementModel.GetColorForMatch());

    /// <summary>Neither a hole nor empty nor chained.</summary>
    public static bool HasFreeElement([NotNullWhen(true)] this CellView? cell) =>
        cell != null && !cell.CellModel.IsHole() && !cell.IsCellEmpty && !GameControllerBase.BlockerController.IsCellUnderBlocker(cell);
}
