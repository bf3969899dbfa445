using System.Diagnostics.CodeAnalysis;

namespace MatchGame;

/// <summary>Small questions that many rules of the board ask.</summary>
public static class Common
{
    /// <summary>The cell exists and holds an element of this kind.</summary>
    public static bool Holds([NotNullWhen(true)] this CellView? cell, ElementType kind) => cell.HeldKind() == kind && kind != ElementType.Empty;

    /// <summary>The kind of the cell's element; Empty for a missing cell too.</summary>
    public static ElementType HeldKind(this CellView? cell) =>
        cell == null || cell.IsCellEmpty ? ElementType.Empty : cell.ElementView.ElementModel.GetElementType();

    /// <summary>The cell so many rows above and columns to the right; none outside the board.</summary>
    public static CellView? Beside(this CellView cell, int up, int right) =>
        GameControllerBase.GameFieldController.GetCellView(cell.CellModel.m_row + up, cell.CellModel.m_column + right);

    /// <summary>What lies above, below, to the right and to the left, as far as the board goes.</summary>
    public static IEnumerable<CellView> Neighbours(this CellView cell) =>
        new[] { cell.Beside(1, 0), cell.Beside(-1, 0), cell.Beside(0, 1), cell.Beside(0, -1) }.OfType<CellView>();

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

    /// <summary>Takes an element off the board that nothing but its goal can destroy; it flies to its target.</summary>
    public static void UnlockAndRemove(this CellView cell)
    {
        GameElementBaseView view = cell.ElementView!;
        ((LockedElement)view.ElementModel).Unlock();
        CellView.KillEnemyParams request = new(cell.CellModel.m_row, cell.CellModel.m_column);
        if (!view.TryKill(request))
            return;
        cell.ElementView = null;
        view.Kill(request);
    }

    /// <summary>Shuffles a list in place with the board's own random numbers.</summary>
    public static void ShuffleList<T>(IList<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int other = Rand.Logic.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>Takes a random item out of a list; the default value when there is none.</summary>
    public static T? TakeRandom<T>(this IList<T> list)
    {
        if (list.Count == 0)
            return default;
        int index = Rand.Logic.Next(0, list.Count);
        T item = list[index];
        list.RemoveAt(index);
        return item;
    }
}
