namespace Quarrowfall.Engine.Ui;

/// <summary>What an object asks of the group that arranges it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>
    /// The size that the group gives the object; a part below 0 leaves its own. An object that fits its content grows from here as it needs.
    /// </summary>
    [Setting] public Vector2 MinSize { get; set; } = new(-1);

    public float MinHeight { get => MinSize.Y; set => MinSize = new(MinSize.X, value); }
}
