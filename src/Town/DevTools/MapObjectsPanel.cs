namespace Quarrowfall.Town.DevTools;

/// <summary>Lists the kinds of things that stand in the town and shows the first of each kind at any of its levels, to compare their sizes.</summary>
public sealed class MapObjectsPanel : Component
{
    [Setting] private SceneObject panel = null!;
    [Setting] private Node rows = null!;
    [Setting] private SceneObject row = null!;
    [Setting] private Button close = null!;

    private EditorScaleMapObjectItem? chosen;

    public void Open()
    {
        if (Map.Instance == null)
        {
            Log.Error("There is no town");
            return;
        }
        rows.DestroyChildren();
        foreach (MapObject thing in Map.Instance.MapObjectsController.Objects.DistinctBy(static thing => thing.identifier).OrderBy(static thing => thing.identifier, StringComparer.Ordinal))
            AddRow(thing);
        panel.SetActive(true);
    }

    protected override void OnCreated()
    {
        close.Click.Add(() => panel.SetActive(false));
        panel.SetActive(false);
    }

    private void AddRow(MapObject thing)
    {
        SceneObject made = row.Clone(rows);
        made.Name = thing.identifier;
        EditorScaleMapObjectItem item = made.Get<EditorScaleMapObjectItem>()!;
        item.SetName = thing.identifier;
        item.SetLevels = thing.Levels;
        item.Level = thing.CurrentLevel.level;
        item.Click = level =>
        {
            if (chosen != null)
                chosen.Unselect();
            chosen = item;
            item.Select();
            MapObjectLevel? shown = thing == null ? null : thing.GetLevel(level);
            if (shown != null)
                thing!.Picture(shown);
        };
    }
}
