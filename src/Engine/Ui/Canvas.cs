namespace Quarrowfall.Engine.Ui;

/// <summary>
/// The root of an interface. It always fills its camera's view, so on a window of another shape than the reference
/// the canvas has more units on one side, and what is anchored to the edges stays there.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>World units an interface unit.</summary>
    public const float UnitSize = 0.01f;

    /// <summary>The camera that shows the canvas; its view is fitted to it.</summary>
    [Setting] public Camera? Camera { get; set; }

    /// <summary>In interface units: the reference size or more.</summary>
    public Vector2 Size => Node.UseRect().Size;

    protected internal override void OnCreated() => Fit();

    protected internal override void OnEnabled()
    {
        Fit();
        Object.World!.ReadingInput += Fit;
    }

    protected internal override void OnDisabled() => Object.World!.ReadingInput -= Fit;

    private void Fit()
    {
        UiRect rect = Node.UseRect();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0.5f);
        rect.SizeDelta = Screen.Size / Screen.InterfaceScale;
        Node.LocalScale = new(UnitSize, UnitSize, UnitSize);
        if (Camera != null)
            Camera.Size = rect.SizeDelta.Y * UnitSize / 2;
    }
}
