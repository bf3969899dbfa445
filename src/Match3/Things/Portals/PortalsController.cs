namespace MatchGame;

/// <summary>Passes elements from one place of the board to another, as if the two cells lay one above the other.</summary>
public sealed class PortalsController : Component
{
    public enum TeleportDirection
    {
        FromInToOut,
        FromOutToIn,
    }

    private readonly List<(PortalView Entry, PortalView Exit)> pairs = [];

    /// <summary>An element that finds its way back to a portal in the same fall would go round for ever.</summary>
    private readonly HashSet<(GameElementBaseView Element, PortalView Entry)> passed = [];

    public void AddPair(PortalView entry, PortalView exit) => pairs.Add((entry, exit));

    /// <summary>The portal of a cell; of an entry and an exit there the entry.</summary>
    public PortalView? GetPortal(int row, int column)
    {
        foreach ((PortalView entry, _) in pairs)
            if (entry.m_PortalModel.EntryRow == row && entry.m_PortalModel.EntryColumn == column)
                return entry;
        foreach ((_, PortalView exit) in pairs)
            if (exit.m_PortalModel.ExitRow == row && exit.m_PortalModel.ExitColumn == column)
                return exit;
        return null;
    }

    /// <summary>A new fall begins.</summary>
    public void BeginFall() => passed.Clear();

    /// <summary>Sends every element that stands in a portal to its other end, where that is free.</summary>
    /// <param name="excluded">Cells that take no part; those that receive an element join them.</param>
    /// <param name="activated">Cells that have received an element.</param>
    public bool CheckPortals(TeleportDirection direction, HashSet<CellView> excluded, HashSet<CellView> activated)
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        bool hasMoved = false;
        foreach ((PortalView entry, _) in pairs)
        {
            PortalModel pair = entry.m_PortalModel;
            CellView from = board[pair.EntryRow, pair.EntryColumn], to = board[pair.ExitRow, pair.ExitColumn];
            if (direction == TeleportDirection.FromOutToIn)
                (from, to) = (to, from);
            if (excluded.Contains(from) || excluded.Contains(to) || !to.IsCellEmpty || !from.HasFreeElement() || !MayPass(from, direction)
                || !GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(to) || !passed.Add((from.ElementView!, entry)))
                continue;
            to.ElementView = from.ElementView;
            from.ElementView = null;
            GameControllerBase.TaskManager.AddTask(new TeleportObjectTask(direction, to, from));
            excluded.Add(to);
            activated.Add(to);
            hasMoved = true;
        }
        return hasMoved;
    }

    public void Clear()
    {
        foreach ((PortalView entry, PortalView exit) in pairs)
        {
            entry.Object.Destroy();
            exit.Object.Destroy();
        }
        pairs.Clear();
    }

    private static bool MayPass(CellView from, TeleportDirection direction)
    {
        GameElementBase element = from.ElementView!.ElementModel;
        return direction == TeleportDirection.FromInToOut ? element.CanUseInTeleport() : element.CanUseOutTeleport();
    }
}
