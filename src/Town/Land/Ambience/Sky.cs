namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Clouds that drift over the town, each with its shadow on the ground, and begin anew when they have passed.</summary>
public sealed class Sky : Component
{
    private const float FlightTime = 80;

    /// <summary>How far the clouds come from and go to, in cells.</summary>
    private const float Reach = 84;

    private static readonly Vector3 ShadowPlace = new(0.25f, -1.5f, 0), ShadowSize = new(1.25f, 1.25f, 1);

    [Setting] private int cloudsCount = 3;
    [Setting] private Sprite picture = null!;
    [Setting] private float strength = 1;

    /// <summary>The lines of the grid along which they fly, by turns.</summary>
    [Setting] private FloatRange lowLines;
    [Setting] private FloatRange highLines;

    private readonly List<SceneObject> clouds = [];

    protected override void OnEnabled()
    {
        while (clouds.Count < cloudsCount)
            clouds.Add(MakeCloud());
        for (int i = 0; i < clouds.Count; i++)
        {
            float line = (i % 2 == 0 ? lowLines : highLines).Pick();
            Vector2 from = Cell.PositionOf(line - Reach, line), to = Cell.PositionOf(line + Reach, line);
            clouds[i].Node.LocalPosition = new(from, 0);
            Tween.Move(clouds[i], FlightTime, i * FlightTime / cloudsCount).From(from).To(to).Ease(Easing.Linear).Loop().Start();
        }
    }

    protected override void OnDisabled() => clouds.ForEach(static cloud => Tween.Stop(cloud));

    private SceneObject MakeCloud()
    {
        SceneObject cloud = new("cloud", Node), shadow = new("shadow", cloud.Node);
        shadow.Node.LocalPosition = ShadowPlace;
        shadow.Node.LocalScale = ShadowSize;
        Show(cloud, order: 2, Color.White.WithAlpha(strength));
        Show(shadow, order: 0, Color.Black.WithAlpha(0.2f * strength));
        return cloud;
    }

    private void Show(SceneObject on, int order, Color color)
    {
        SpriteRenderer sprite = on.Add<SpriteRenderer>();
        (sprite.Sprite, sprite.SortingLayer, sprite.Order, sprite.Color) = (picture, "Clouds", order, color);
    }
}
