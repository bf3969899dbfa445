namespace MatchGame;

/// <summary>
/// The fences between neighbouring cells. Nothing passes them; blasts that reach both sides and the hammer break those that can break.
/// </summary>
public sealed class FenceController : Component
{
    /// <summary>Stands at the ends of fences that don't break.</summary>
    [Setting] public SceneObject Romb = null!;

    private readonly Dictionary<(CellView, CellView), FenceView> fences = [];
    private readonly HashSet<CellView> epicentres = [];
    private readonly HashSet<Vector2> posts = [];

    /// <summary>Fences that the running blast breaks; they stand until it has been worked out.</summary>
    private readonly HashSet<FenceView> broken = [];

    public void AddFence(FenceView fence)
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        FenceModel model = fence.FenceModel;
        CellView first = board[model.FirstElementRow, model.FirstElementColumn], second = board[model.SecondElementRow, model.SecondElementColumn];
        if (!fences.TryAdd((first, second), fence))
        {
            Log.Warning($"Two fences between {first.Name} and {second.Name}: one is left out.");
            fence.Object.Destroy();
            return;
        }
        fences.Add((second, first), fence);

        // Below the posts that stand already.
        fence.Node.MoveToBack();
        if (model.Type == FenceModel.FenceType.Indestructible)
            AddPosts(fence);
    }

    /// <summary>Whether a fence separates two neighbours.</summary>
    public bool CheckFence(CellView from, CellView? to) => fences.Count > 0 && to != null && fences.ContainsKey((from, to));

    /// <summary>Where a blast begins: a fence beside that cell breaks when the blast reaches its other side.</summary>
    public void AddEpicenter(CellView cell) => epicentres.Add(cell);

    /// <summary>A blast hits a cell: its fences break where the other side is hit too.</summary>
    public void DestroyFence(CellView cell, SuperElementBaseView blast)
    {
        if (!blast.ContaineDeleteCell(cell))
            return;
        foreach ((FenceView fence, CellView other) in FencesOf(cell))
            if ((epicentres.Contains(other) || blast.ContaineDeleteCell(other)) && broken.Add(fence))
                ShowBreaking(fence, cell, other);
    }

    /// <summary>A fence beside the cell can break.</summary>
    public bool HasBreakableFence(CellView cell) => FencesOf(cell).Any();

    /// <summary>The hammer breaks all fences of a cell at once.</summary>
    public void TryKillFence(CellView cell)
    {
        foreach ((FenceView fence, _) in FencesOf(cell))
            if (broken.Add(fence))
                fence.Kill();
        Clear();
    }

    /// <summary>The blast has been worked out: broken fences are gone.</summary>
    public void Clear()
    {
        epicentres.Clear();
        foreach (((CellView, CellView) sides, FenceView fence) in fences)
            if (broken.Contains(fence))
                fences.Remove(sides);
        broken.Clear();
    }

    public void ForceClear()
    {
        foreach (FenceView fence in fences.Values.Distinct())
            fence.Object.Destroy();
        fences.Clear();
        posts.Clear();
        epicentres.Clear();
        broken.Clear();
    }

    private IEnumerable<(FenceView Fence, CellView Other)> FencesOf(CellView cell) => fences
        .Where(entry => entry.Key.Item1 == cell && entry.Value.FenceModel.Type == FenceModel.FenceType.Destructible)
        .Select(static entry => (entry.Value, entry.Key.Item2)).ToArray();

    /// <summary>The fence breaks when the blast's wave reaches one of its cells.</summary>
    private static void ShowBreaking(FenceView fence, CellView cell, CellView other)
    {
        KillFenceTask task = new(fence);
        if (!cell.CheckingTasksInVisualState(task) && !other.CheckingTasksInVisualState(task))
            cell.AddOtherTasks(task);
    }

    private void AddPosts(FenceView fence)
    {
        Vector3 centre = fence.Node.LocalPosition;
        Vector2 half = fence.FenceModel.GetOrientation() == FenceModel.Orientation.Horizontal
            ? new(GameConfig.m_CellSpaceX / 2f, 0)
            : new(0, GameConfig.m_CellSpaceY / 2f);
        foreach (Vector2 end in (Vector2[])[new Vector2(centre.X, centre.Y) - half, new Vector2(centre.X, centre.Y) + half])
            if (posts.Add(end))
                Romb.Clone(fence.Node.Parent!, new(end, 0));
    }
}
