namespace MatchGame;

/// <summary>Clocks and converters turn plain chips into other elements.</summary>
public static class ChipConversion
{
    /// <summary>The chips that nothing holds.</summary>
    public static List<CellView> FindChips() =>
        GameControllerBase.GameFieldController.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.Color6));

    /// <summary>Puts a new element into a chip's cell, not yet to be seen. The chip stays to be seen until it is shown turning.</summary>
    /// <param name="machine">The cell of the clock or converter.</param>
    public static (GameElementBaseView Old, GameElementBaseView Created) Replace(CellView machine, CellView chip, ElementDescription element)
    {
        int row = chip.CellModel.m_row, column = chip.CellModel.m_column;
        GameElementBaseView old = chip.ElementView!;
        old.ReleaseLightStar(new(row, column));
        chip.ElementView = GameControllerBase.GameObjectsFactory.CreateGameElement(element, row, column)!;
        chip.ElementView.HideElement();
        GameControllerBase.GameFieldController.Stats.AddConvertElementStats(machine.ElementView!.ElementModel.StatisticsKey, chip.HeldKind().ToString());
        return (old, chip.ElementView);
    }
}
