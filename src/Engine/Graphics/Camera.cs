using Quarrowfall.Engine.Graphics.Rendering;

namespace Quarrowfall.Engine.Graphics;

/// <summary>Shows a part of the world on the screen or in a texture. Screen points are pixels from the lower left corner.</summary>
public sealed class Camera : Component
{
    private float size = 3.75f;

    /// <summary>Half the height of what it sees, in world units.</summary>
    [Setting]
    public float Size
    {
        get => Area == Vector2.Zero ? size : Math.Max(Area.Y, Area.X * PixelSize.Y / Math.Max(PixelSize.X, 1)) / 2;
        set
        {
            Area = Vector2.Zero;
            size = value;
        }
    }

    /// <summary>A width and height of the world that it always shows whole, whatever the window's shape; its size follows from them.</summary>
    [Setting] public Vector2 Area { get; set; }

    /// <summary>The object layers that it draws; none means all.</summary>
    [Setting] public int[] Layers { get; set; } = [];

    /// <summary>A camera with a higher order draws over the others and is touched first.</summary>
    [Setting] public int Order { get; set; }

    /// <summary>What it fills the screen with before it draws; transparent leaves what others have drawn.</summary>
    [Setting] public Color Background { get; set; } = Color.Clear;

    /// <summary>Where it draws in place of the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>
    /// After it has drawn all that it sees, and nothing coarser than it should be. With a texture it draws in every frame;
    /// the screen is left out when nobody looks, as in tests.
    /// </summary>
    public event Action? DrawnWhole;

    /// <summary>The pixels of the screen or texture that it fills.</summary>
    public Vector2 PixelSize => Target?.Size ?? Screen.Size;

    public float PixelsAUnit => PixelSize.Y / (2 * Size);

    /// <summary>The part of the world that it shows.</summary>
    public Rect WorldArea
    {
        get
        {
            Vector3 own = Node.WorldPosition;
            Vector2 half = PixelSize / PixelsAUnit / 2;
            return new(own.X - half.X, own.Y - half.Y, half.X * 2, half.Y * 2);
        }
    }

    /// <summary>Nothing that was drawn before it can be seen.</summary>
    internal bool HidesAllBelow => Background.A >= 1;

    public bool Sees(int layer) => Layers.Length == 0 || Layers.AsSpan().Contains(layer);

    public Vector2 ToScreen(Vector3 world)
    {
        Vector3 own = world - Node.WorldPosition;
        return new Vector2(own.X, own.Y) * PixelsAUnit + PixelSize / 2;
    }

    public Vector3 ToWorld(Vector2 screen)
    {
        Vector3 own = Node.WorldPosition;
        return new(new Vector2(own.X, own.Y) + (screen - PixelSize / 2) / PixelsAUnit, 0);
    }

    /// <summary>
    /// Draws into its texture now, also while it is off: for a picture of the town that isn't shown. The game stands still until
    /// all that belongs into it is painted.
    /// </summary>
    public void DrawNow()
    {
        if (Target is null)
            throw new InvalidOperationException($"{Object.Path} has no texture to draw into.");
        Object.RequireWorld().Part<SceneView>().DrawNow(Renderer.Current, this);
    }

    internal void TellDrawnWhole() => DrawnWhole?.Invoke();

    protected internal override void OnEnabled() => Object.World!.Part<SceneView>().Cameras.Add(this);

    protected internal override void OnDisabled() => Object.World!.Part<SceneView>().Cameras.Remove(this);
}
