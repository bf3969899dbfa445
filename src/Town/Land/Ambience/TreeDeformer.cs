namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Lets the sprite on its object bend in the wind: the foot stays, the top goes furthest.</summary>
public sealed class TreeDeformer : Component
{
    private const int Rows = 4;
    private const float RadiansToRise = 2;

    private SpriteRenderer sprite = null!;
    private Vector2[] upright = [];
    private SpriteMesh? mesh;
    private Rect bounds;
    private float phase;

    /// <summary>From 0 for a calm to 1: who is chosen to sway begins gently.</summary>
    private float wind;

    /// <summary>Goes on with the swing by an angle and bends the tree to it.</summary>
    /// <param name="range">How far the top swings, as a part of the tree's height, and how far it always leans.</param>
    internal void Sway(float range, float lean, float angle)
    {
        phase = (phase + angle) % MathF.Tau;
        wind = Math.Min(wind + angle / RadiansToRise, 1);
        if (!sprite.IsVisible || mesh == null)
            return;
        sprite.Mesh = mesh;
        float bend = (range * MathF.Cos(phase) + lean) * wind;
        for (int i = 0; i < upright.Length; i++)
        {
            Vector2 corner = upright[i];
            float way = bend * (corner.Y - bounds.Y);
            mesh.Corners[i] = new(corner.X + way, corner.Y - way * corner.X / bounds.Width);
        }
    }

    protected override void OnEnabled()
    {
        phase = Chance.Range(0, MathF.Tau);
        wind = 0;
        sprite = Get<SpriteRenderer>()!;
        if (sprite == null || sprite.Sprite is null)
            return;
        sprite.Mesh = null;
        bounds = sprite.LocalBounds;
        // In rows, so that it bends and isn't only slanted.
        mesh = SpriteMesh.Grid(bounds, 1, Rows, sprite.FlipX);
        upright = [.. mesh.Corners];
        TreeDeformManager.Instance.AddForm(this);
    }

    protected override void OnDisabled()
    {
        if (TreeDeformManager.Instance != null)
            TreeDeformManager.Instance.RemoveForm(this);
    }
}
