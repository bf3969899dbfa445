namespace Game;

/// <summary>A row for a thing of the town: its name, and those of its levels that have a picture. It tells which one is chosen.</summary>
public sealed class EditorScaleMapObjectItem : Component
{
    private static readonly Color Cyan = new(0, 1, 1);

    [Setting] private Button _onClickButton = null!;
    [Setting] private Label _mapObjectId = null!;
    [Setting] private DropDown _level = null!;

    /// <summary>Gets the level, when it is chosen and when the name is pressed.</summary>
    public Action<int>? Click { get; set; }

    public string SetName { set => _mapObjectId.Text = value; }

    public IEnumerable<MapObjectLevel> SetLevels
    {
        set
        {
            _level.Clear();
            foreach (MapObjectLevel level in value.Where(static level => level.Picture.Sprite is not null))
                _level.Add($"{level.level}");
        }
    }

    public int Level { set => _level.Value = _level.Options.ToList().IndexOf($"{value}"); }

    public void Select() => _onClickButton.Get<Image>()!.Color = Cyan;

    public void Unselect() => _onClickButton.Get<Image>()!.Color = Color.White;

    protected override void OnCreated()
    {
        _onClickButton.Click.Add(Tell);
        _level.Changed.Add(_ => Tell());
    }

    private void Tell() => Click?.Invoke(int.TryParse(_level.Selected, out int level) ? level : 0);
}
