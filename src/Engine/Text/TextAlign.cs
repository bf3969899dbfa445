namespace Quarrowfall.Engine.Text;

/// <summary>Where a text stands in its rectangle: "left", "top left", "bottom"; what isn't said is the middle.</summary>
[Flags]
public enum TextAlign
{
    Center = 0,
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
}
