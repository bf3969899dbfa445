namespace Quarrowfall.Engine.Text;

/// <summary>Keeps a label's rectangle as large as its text needs, for the groups and scroll views that arrange it.</summary>
public sealed class TextSizer : Component
{
    private (string Text, float Size, float Width) last = ("", 0, 0);

    /// <summary>The rectangle takes the text's width too, on one line; otherwise its own width decides where lines end.</summary>
    [Setting] public bool FitsWidth { get; set; }

    /// <summary>Sizes the rectangle now, for those who need it before the frame is laid out.</summary>
    public void Fit()
    {
        if (Get<Label>() is not { } label)
            return;
        UiRect rect = Node.UseRect();
        if (last == (label.Text, label.Size, rect.Width))
            return;
        Vector2 needed = label.Measure(FitsWidth ? 0 : rect.Width);
        rect.Size = new(FitsWidth ? needed.X : rect.Width, needed.Y);
        last = (label.Text, label.Size, rect.Width);
    }

    protected internal override void OnEnabled() => Fit();
    protected internal override void OnLateUpdate() => Fit();
}
