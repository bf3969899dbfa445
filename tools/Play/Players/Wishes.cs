using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Play.Players;

/// <summary>How much a player would like to see each thing on the board hit, from what the level's goals still lack.</summary>
internal sealed class Wishes
{
    /// <summary>What a hit is worth that leads to a goal; less helps none.</summary>
    public const float OnTheWay = 5;

    private const float Goal = 10, Obstacle = 1;

    private readonly TargetBase[] open = [.. GameControllerBase.TargetController.Targets.Where(static target => !target.IsLogicStateComplete)];

    /// <summary>The cells through which a wanted weight has to sink.</summary>
    private readonly HashSet<CellView> belowWeights = [];

    public Wishes()
    {
        if (!Wants(TargetBase.Type.Weight))
            return;
        foreach (CellView weight in GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.Weight)))
            for (CellView? cell = Below(weight); cell != null && !cell.CellModel.IsHole() && belowWeights.Add(cell);)
                cell = Below(cell);
    }

    public bool Wants(TargetBase.Type type) => Array.Exists(open, target => target.TargetType == type);

    /// <summary>What a hit on a cell is worth, by a match, a touch beside one, or a blast.</summary>
    public float OfHit(CellView cell)
    {
        float worth = belowWeights.Contains(cell) ? OnTheWay : 0;
        if (GameControllerBase.BlockerController.IsCellUnderBlocker(cell))
            return worth + OnTheWay + OfElement(cell) / 2;
        if (cell.IsCellHasCarpet && Wants(TargetBase.Type.Carpet) && LetsThrough(cell))
            worth += Goal;
        return worth + OfElement(cell);
    }

    /// <summary>Weights that the player himself moves down, and balloons up, are nearer to their catcher.</summary>
    public float OfSwap(CellView from, CellView to) => OfWay(from.HeldKind(), to.CellModel.m_row - from.CellModel.m_row)
        + OfWay(to.HeldKind(), from.CellModel.m_row - to.CellModel.m_row);

    private float OfWay(ElementType kind, int up) => kind switch
    {
        ElementType.Balloon when Wants(TargetBase.Type.Balloon) => up * Goal,
        ElementType.Weight when Wants(TargetBase.Type.Weight) => -up * Goal,
        _ => 0,
    };

    private float OfElement(CellView cell)
    {
        if (cell.IsCellEmpty)
            return 0;
        GameElementBase element = cell.ElementView.ElementModel;
        ElementType kind = element.GetElementType();
        if (cell.ElementView.IsHighlighted && Wants(TargetBase.Type.LightStar))
            return Goal;
        foreach (TargetBase target in open)
            if (IsCounted(element, kind, target))
                return Goal;
        return kind switch
        {
            ElementType.ChipMoves => OnTheWay * (1 + (int)((GameElementChipMoves)element).Level),
            ElementType.Lamp when Wants(TargetBase.Type.LightStar) => OnTheWay,
            ElementType.Paw when Wants(TargetBase.Type.Chest) => Goal,
            ElementType.Converter when Wants(TargetBase.Type.Chest) => OnTheWay,
            ElementType.Color6 or ElementType.Bee or ElementType.Super or ElementType.Weight or ElementType.Balloon or ElementType.StarBonus or ElementType.Bear or ElementType.Fox or ElementType.Chest => 0,
            _ => Obstacle,
        };
    }

    /// <summary>The target counts the element, one of its further layers, or what it holds.</summary>
    private static bool IsCounted(GameElementBase element, ElementType kind, TargetBase target) => target is Color6Target color
        ? kind == ElementType.Color6 && element.GetColorForMatch() == color.Color
        : kind.ToString() == target.TargetType.ToString() && kind is not (ElementType.Weight or ElementType.Balloon)
            || element.GetDescription().m_storedType.ToString() == target.TargetType.ToString();

    private static bool LetsThrough(CellView cell) => cell.IsCellEmpty
        || ElementKind.Of(cell.HeldKind())!.Can(ElementAbilities.Dies | ElementAbilities.LetsHitsThrough);

    private static CellView? Below(CellView cell)
    {
        PortalView? portal = GameControllerBase.PortalsController.GetPortal(cell.CellModel.m_row, cell.CellModel.m_column);
        return portal != null && portal.m_PortalModel.m_IsEntry
            ? GameControllerBase.GameFieldController[portal.m_PortalModel.ExitRow, portal.m_PortalModel.ExitColumn]
            : cell.Beside(-1, 0);
    }
}
