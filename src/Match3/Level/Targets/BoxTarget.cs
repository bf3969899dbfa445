namespace MatchGame;

/// <summary>Boxes. Where all of them are painted, the target shows one that is.</summary>
public sealed class BoxTarget(int quantity, string key) : TargetBase(Type.Box, quantity, key)
{
    public override Sprite? Icon { get; } = AreAllPainted() ? TargetLooks.Of(Type.Box).PaintedIcon : TargetLooks.Of(Type.Box).Icon;

    private static bool AreAllPainted()
    {
        List<CellView> boxes = GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.Box));
        return boxes.Count > 0 && boxes.TrueForAll(static cell => ((BoxModel)cell.ElementView!.ElementModel).BoxColor != GameElementColor.Color.None);
    }
}
