using System.Runtime.InteropServices;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>A corner as renderers take it: pixels from the top left, a colour with premultiplied opacity, fractions of the texture from its top left.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct CardVertex
{
    public Vector2 Position;
    public Vector4 Color;
    public Vector2 Texture;
}
