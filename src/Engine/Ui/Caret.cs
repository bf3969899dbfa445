using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Ui;

/// <summary>The blinking line in a field that is typed into.</summary>
internal sealed class Caret : Graphic
{
    private const float Width = 2, BlinkTime = 0.5f;

    private Label? label;
    private int index;
    private float shownSince;

    /// <summary>Stands before a character of a label; without a label it is hidden.</summary>
    public void Show(Label? at, int character)
    {
        label = at;
        index = character;
        shownSince = Time.RealNow;
        if (at == null)
            return;
        UiRect rect = Node.UseRect();
        rect.Stretch();
        rect.Pivot = at.Node.UseRect().Pivot;
    }

    protected override void Paint(DrawList list, in Matrix3x2 place, float opacity)
    {
        if (label == null || (int)((Time.RealNow - shownSince) / BlinkTime) % 2 != 0)
            return;
        IReadOnlyList<TextCharacter> characters = label.Characters;
        (Vector2 foot, Vector2 head) = characters.Count == 0 ? EmptyLine()
            : index < characters.Count ? (characters[index].BottomLeft, characters[index].TopLeft)
            : (characters[^1].BottomRight, characters[^1].TopRight);
        if (index == 0 && characters.Count > 0)
            foot.X -= Width;
        Color color = label.Color;
        new ImageMesh(list, place, color.WithAlpha(color.A * opacity)).Add(new Rect(foot.X, foot.Y, Width, head.Y - foot.Y));
    }

    /// <summary>Where the first letter would stand.</summary>
    private (Vector2 Foot, Vector2 Head) EmptyLine()
    {
        Rect area = LocalBounds;
        float half = (label!.Size > 0 ? label.Size : area.Height) / 2;
        float x = label.Align.HasFlag(TextAlign.Left) ? area.X : label.Align.HasFlag(TextAlign.Right) ? area.Right - Width : area.Center.X;
        return (new(x, area.Center.Y - half), new(x, area.Center.Y + half));
    }
}
