namespace MatchGame;

/// <summary>Knows which views have left their cell while they are still to be seen, by kind of view and by cell.</summary>
public sealed class RecycleController : Component
{
    private readonly Dictionary<(Type Kind, int Row, int Column), Component> views = [];

    public void TryAddView<T>(int row, int column, T view) where T : Component => views[(typeof(T), row, column)] = view;

    public bool TryRemoveView<T>(int row, int column) where T : Component => views.Remove((typeof(T), row, column));

    public T? GetView<T>(int row, int column) where T : Component => views.GetValueOrDefault((typeof(T), row, column)) as T;

    protected override void OnDisabled() => views.Clear();
}
