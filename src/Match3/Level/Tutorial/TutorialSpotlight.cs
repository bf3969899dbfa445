namespace MatchGame;

/// <summary>
/// Darkens the screen but for what a lesson, or the hammer in the player's hand, is about. It stands on the dark layer itself
/// and lets touches pass only where the player may act.
/// </summary>
public sealed class TutorialSpotlight : Component, ITouchFilter
{
    [Setting] private CutoutFade fade = null!;

    private readonly HashSet<CellView> openCells = [];
    private readonly List<Node> openParts = [];
    private float fadeStrength;

    /// <summary>A tap anywhere is all that is waited for.</summary>
    public bool TakesAllTouches { get; set; }

    private static BordersController Borders => GameControllerBase.BordersController;

    public void Begin(bool isDark)
    {
        if (fadeStrength == 0)
            fadeStrength = fade.Alpha;
        fade.Enabled = true;
        fade.Alpha = isDark ? fadeStrength : 0;
    }

    /// <summary>Shows cells in one frame; in open ones the player may act.</summary>
    public void Show(IEnumerable<(CellView Cell, bool IsOpen)> cells)
    {
        foreach ((CellView cell, bool isOpen) in cells)
        {
            fade.AddHole(cell.Node);
            Borders.AddTutorialCell(cell);
            if (isOpen)
                openCells.Add(cell);
        }
        Borders.CreateBorders(BordersController.CellType.TutorialCell);
    }

    /// <summary>Shows a part of the board's panel.</summary>
    public void Show(Node part, bool isOpen)
    {
        fade.AddHole(part);
        if (isOpen)
            openParts.Add(part);
    }

    /// <summary>Whether the player may act in a cell; everywhere, when nothing special was opened.</summary>
    public bool IsOpen(CellView cell) => openCells.Count == 0 || openCells.Contains(cell);

    public void End()
    {
        TakesAllTouches = false;
        fade.ClearHoles();
        fade.Enabled = false;
        openCells.Clear();
        openParts.Clear();
        Borders.ClearBorders(BordersController.CellType.TutorialCell);
    }

    /// <summary>The dark layer takes a touch unless it falls on what the player may use.</summary>
    bool ITouchFilter.IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera)
    {
        if (TakesAllTouches)
            return true;
        Vector3 point = eventCamera.ToWorld(screenPoint);
        return openCells.Count + openParts.Count > 0 && !openCells.Select(static cell => cell.Node).Concat(openParts).Any(open => Covers(open, point));
    }

    private static bool Covers(Node node, Vector3 worldPoint)
    {
        Vector3 local = node.ToLocal(worldPoint);
        return node.Rect!.Local.Contains(new Vector2(local.X, local.Y));
    }
}
