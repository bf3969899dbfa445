namespace MatchGame;

/// <summary>
/// Darkens the screen but for what a lesson, or the hammer in the player's hand, is about. It stands on the dark layer itself
/// and lets touches pass only where the player may act.
/// </summary>
public sealed class TutorialSpotlight : Component, ITouchFilter
{
    private const float FadeTime = 0.25f, FrameTime = FadeTime / 2;

    [Setting] private CutoutFade fade = null!;

    /// <summary>Bright, and drawn over the board's own frame.</summary>
    [Setting] private OpacityGroup frame = null!;

    private readonly HashSet<CellView> openCells = [];
    private readonly List<Node> openParts = [];

    /// <summary>How dark the layer is, how dark it gets, and how dark it can be.</summary>
    private float shown, wanted, strength;

    private bool isUsed, isFramed;

    /// <summary>A tap anywhere is all that is waited for.</summary>
    public bool TakesAllTouches { get; set; }

    private static BordersController Borders => GameControllerBase.BordersController;

    /// <summary>Lets the layer get dark, or stay so between two lessons.</summary>
    public void Begin(bool isDark)
    {
        if (strength == 0)
            strength = fade.Alpha;
        fade.ClearHoles();
        fade.Enabled = isUsed = true;
        fade.Alpha = shown;
        wanted = isDark ? strength : 0;
    }

    /// <summary>Shows cells in one frame; in open ones the player may act.</summary>
    public void Show(IEnumerable<(CellView Cell, bool IsOpen)> cells)
    {
        foreach ((CellView cell, bool isOpen) in cells)
        {
            fade.AddHole(cell.Node);
            if (isOpen)
                openCells.Add(cell);
        }
        Frame(cells.Select(static cell => cell.Cell));
    }

    /// <summary>Draws a frame around cells, in place of the one before.</summary>
    public void Frame(IEnumerable<CellView> cells)
    {
        Borders.ClearBorders(BordersController.CellType.TutorialCell);
        foreach (CellView cell in cells)
            Borders.AddTutorialCell(cell);
        Borders.CreateBorders(BordersController.CellType.TutorialCell);
        frame.ShowSoftly(true, FrameTime);
        isFramed = true;
    }

    /// <summary>Shows a part of the board's panel; of a round one its ring and the badge on it.</summary>
    public void Show(Node part, bool isOpen)
    {
        SceneObject[] circles = [.. ((string[])["ring", "count"]).Select(part.Object.Find).OfType<SceneObject>()];
        Array.ForEach(circles, circle => fade.AddHole(circle.Node, isRound: true));
        if (circles.Length == 0)
            fade.AddHole(part);
        if (isOpen)
            openParts.Add(part);
    }

    /// <summary>Whether the player may act in a cell; everywhere, when nothing special was opened.</summary>
    public bool IsOpen(CellView cell) => openCells.Count == 0 || openCells.Contains(cell);

    /// <summary>Gives the board back to the player, while the layer fades.</summary>
    public void End()
    {
        TakesAllTouches = isUsed = isFramed = false;
        wanted = 0;
        openCells.Clear();
        openParts.Clear();
    }

    /// <summary>The dark layer takes a touch unless it falls on what the player may use.</summary>
    bool ITouchFilter.IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera)
    {
        if (TakesAllTouches)
            return true;
        if (!isUsed)
            return false;
        Vector3 point = eventCamera.ToWorld(screenPoint);
        return openCells.Count + openParts.Count > 0 && !openCells.Select(static cell => cell.Node).Concat(openParts).Any(open => Covers(open, point));
    }

    protected override void OnUpdate()
    {
        if (fade.Enabled)
        {
            float step = strength * Time.Delta / FadeTime;
            fade.Alpha = shown = Math.Clamp(wanted, shown - step, shown + step);
            fade.Enabled = isUsed || shown > 0;
        }

        // Unless something else is shown by now, it waits: while the screen is dark, so is the board's own frame.
        if (!isFramed && frame.Object.IsActive && (isUsed || shown <= strength / 2))
            frame.ShowSoftly(false, FrameTime);
    }

    private static bool Covers(Node node, Vector3 worldPoint)
    {
        Vector3 local = node.ToLocal(worldPoint);
        return node.Rect!.Local.Contains(new Vector2(local.X, local.Y));
    }
}
