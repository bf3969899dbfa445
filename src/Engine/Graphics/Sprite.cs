using System.Numerics;
using Quarrowfall.Engine.Templates;

namespace Quarrowfall.Engine.Graphics;

/// <summary>A picture, measured in interface units whatever the resolution in which it is drawn.</summary>
public sealed class Sprite : ISharedAsset
{
    public string Name { get; init; } = "";
    public string Path { get; init; } = "";
    public Vector2 Size { get; init; }

    /// <summary>The point that lies on its node, as a fraction from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Left, bottom, right and top parts that keep their size when the picture is stretched.</summary>
    public Vector4 Border { get; init; }
}
