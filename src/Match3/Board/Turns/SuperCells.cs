namespace MatchGame;

/// <summary>Where super elements come from and where they stand.</summary>
public static class SuperCells
{
    /// <summary>Makes a super element, not yet standing in any cell.</summary>
    public static GameElementBaseView Make(SuperElementType type, int row, int column) =>
        GameControllerBase.GameObjectsFactory.CreateGameElement(new() { m_type = ElementType.Super, m_SuperType = type }, row, column)!;

    /// <summary>Puts a super element into an emptied cell; the given elements are seen melting into it.</summary>
    public static void CreateSuperCell(CellView cell, SuperElementType type, List<GameElementBaseView>? flyingElements = null)
    {
        cell.ElementView = Make(type, cell.CellModel.m_row, cell.CellModel.m_column);
        GameControllerBase.TaskManager.AddTask(new CreateSuperCellTask(flyingElements ?? [], cell.ElementView));
    }

    /// <summary>The cells whose element a booster may replace by a super element.</summary>
    public static List<CellView> GetCellsToPlaceSuperCell(ICollection<CellView> used) =>
        GameControllerBase.GameFieldController.FindCells(cell => cell.HasFreeElement() && !used.Contains(cell) && MayBecomeSuper(cell));

    public static bool MayBecomeSuper(CellView cell) => cell.TakesStar() && !cell.IsColoredCrystalBall();

    /// <summary>All super elements that could be fired.</summary>
    public static List<CellView> CalculateSuperCells() =>
        GameControllerBase.GameFieldController.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.Super));
}
