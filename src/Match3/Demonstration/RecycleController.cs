namespace Quarrowfall.Match3.Demonstration;

/// <summary>Knows the views that are on their way and belong to no cell, by the cell that they have left or are going to.</summary>
public sealed class RecycleController : Component
{
    private readonly Dictionary<string, Node> views = [];

    public static string ConvertToKey(int row, int column) => FormattableString.Invariant($"r{row}_c{column}");

    /// <summary>A later one takes the place of an earlier one.</summary>
    public void AddView(int row, int column, Node view) => views[ConvertToKey(row, column)] = view;

    public bool TryRemoveView(int row, int column) => views.Remove(ConvertToKey(row, column));

    public IEnumerable<Node> GetAllViews() => views.Values.Where(static view => view != null);

    public void ClearController() => views.Clear();
}
