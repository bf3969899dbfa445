using System.Numerics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Graphics;

/// <summary>Shows a part of the world on the screen. Screen points are pixels from the lower left corner.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the height of what it sees, in world units.</summary>
    [Setting] public float Size { get; set; } = 3.75f;

    /// <summary>The object layers that it draws; none means all.</summary>
    [Setting] public int[] Layers { get; set; } = [];

    /// <summary>A camera with a higher order draws over the others and is touched first.</summary>
    [Setting] public int Order { get; set; }

    protected internal override void OnEnabled() => Object.World!.Part<TouchTargets>().Cameras.Add(this);

    protected internal override void OnDisabled() => Object.World!.Part<TouchTargets>().Cameras.Remove(this);

    private float PixelsAUnit => Screen.Height / (2 * Size);

    public bool Sees(int layer) => Layers.Length == 0 || Layers.AsSpan().Contains(layer);

    public Vector2 ToScreen(Vector3 world)
    {
        Vector3 own = world - Node.WorldPosition;
        return new Vector2(own.X, own.Y) * PixelsAUnit + Screen.Size / 2;
    }

    public Vector3 ToWorld(Vector2 screen)
    {
        Vector3 own = Node.WorldPosition;
        return new(new Vector2(own.X, own.Y) + (screen - Screen.Size / 2) / PixelsAUnit, 0);
    }
}
