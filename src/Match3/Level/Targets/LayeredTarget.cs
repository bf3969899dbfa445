namespace MatchGame;

/// <summary>
/// What is worn down layer by layer: boxes, stones, carpets. The target shows what most of them look like when the level starts.
/// </summary>
public sealed class LayeredTarget(TargetBase.Type type, int quantity, string key) : TargetBase(type, quantity, key)
{
    public override Sprite? Icon { get; } = FindIcon(TargetLooks.Of(type));

    private static Sprite? FindIcon(TargetLook look)
    {
        // Painted boxes look alike, however thick, and count as having no layers. Of looks that are equally frequent the thickest is shown.
        int layers = GameControllerBase.GameFieldController.FindCells(cell => LayersOf(cell, look.Type) > 0)
            .CountBy(cell => look.Type == Type.Box && IsPaintedBox(cell) ? 0 : LayersOf(cell, look.Type))
            .DefaultIfEmpty(new(look.Layers.Length, 0)).MaxBy(static same => (same.Value, same.Key)).Key;
        return layers == 0 ? look.PaintedIcon : look.Layers[layers - 1];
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
