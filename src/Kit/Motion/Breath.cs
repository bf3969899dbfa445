namespace Quarrowfall.Kit.Motion;

/// <summary>Lets the sprite on its object rise and fall like a sleeper: what lies on the ground stays there, and the middle of the back goes furthest.</summary>
public sealed class Breath : Component
{
    private const int Columns = 8, Rows = 6;

    /// <summary>The part of a breath that goes in.</summary>
    private const float TurningPoint = 0.42f;

    /// <summary>Seconds of a breath, and how far the back rises.</summary>
    [Setting] private float seconds = 5;
    [Setting] private float rise = 0.08f;

    private SpriteRenderer sprite = null!;
    private Vector2[] atRest = [];
    private float[] shares = [];
    private SpriteMesh mesh = null!;
    private float phase;

    /// <summary>The lungs are full.</summary>
    public event Action? BreathesOut;

    protected override void OnEnabled()
    {
        sprite = Get<SpriteRenderer>()!;
        Rect bounds = sprite.LocalBounds;
        mesh = SpriteMesh.Grid(bounds, Columns, Rows);
        atRest = [.. mesh.Corners];
        shares = [.. mesh.Texture.Select(static part => MathF.Sin(MathF.PI * part.X) * Easing.SmoothStep(part.Y))];
        sprite.Mesh = mesh;
    }

    protected override void OnUpdate()
    {
        float before = phase;
        phase = (phase + Time.Delta / seconds) % 1;
        if (before < TurningPoint && phase >= TurningPoint)
            BreathesOut?.Invoke();
        if (!sprite.IsVisible)
            return;
        float way = phase < TurningPoint ? phase / TurningPoint : (1 - phase) / (1 - TurningPoint), height = rise * Easing.SmoothStep(way);
        for (int i = 0; i < atRest.Length; i++)
            mesh.Corners[i] = atRest[i] + new Vector2(0, height * shares[i]);
    }
}
