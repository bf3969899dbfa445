namespace MatchGame;

/// <summary>
/// What is worn down layer by layer: boxes, stones, carpets. The target shows the thickest that lies on the board when the level starts,
/// and a painted box where all of them are painted.
/// </summary>
public sealed class LayeredTarget(TargetBase.Type type, int quantity, string key) : TargetBase(type, quantity, key)
{
    public override Sprite? Icon { get; } = FindIcon(TargetLooks.Of(type));

    private static Sprite? FindIcon(TargetLook look)
    {
        List<CellView> cells = GameControllerBase.GameFieldController.FindCells(cell => LayersOf(cell, look.Type) > 0);
        List<CellView> unpainted = cells.FindAll(static cell => !IsPaintedBox(cell));
        return cells.Count == 0 ? look.Layers[^1] : unpainted.Count == 0 && look.PaintedIcon is { } painted ? painted
            : look.Layers[unpainted.Max(cell => LayersOf(cell, look.Type)) - 1];
    }

    private static int LayersOf(CellView cell, Type type) => type switch
    {
        Type.Carpet => cell.CarpetView == null ? 0 : (int)cell.CarpetView.m_CarpetModel.Level,
        Type.Box when cell.Holds(ElementType.Box) => (int)((BoxModel)cell.ElementView!.ElementModel).Level,
        Type.MultilevelStone when cell.Holds(ElementType.MultilevelStone) => (int)((GameElementMultilevelStone)cell.ElementView!.ElementModel).Level + 1,
        _ => 0,
    };

    private static bool IsPaintedBox(CellView cell) => cell.Holds(ElementType.Box) && ((BoxModel)cell.ElementView!.ElementModel).BoxColor != GameElementColor.Color.None;
}
