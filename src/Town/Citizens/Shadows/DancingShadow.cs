using Quarrowfall.Town.Land.Effects;

namespace Citizens;

/// <summary>
/// The shadow that somebody throws in the light of the <see cref="MagicMoon"/>. It lies on the ground and dances: all shadows to one beat, each its own figures.
/// </summary>
public sealed class DancingShadow : Drawable
{
    private const float BeatsASecond = 2.2f;
    private const int BeatsOfFigure = 4, Figures = 3;

    /// <summary>How high it leaps, and how far it sways, in radians.</summary>
    private const float Leap = 0.12f, Sway = 0.16f;

    /// <summary>The middle of the dancer who turns cartwheels.</summary>
    private static readonly Vector2 Middle = new(0, 0.38f);

    private const float Reach = 1.5f;

    /// <summary>Where the head of somebody one unit tall would lie.</summary>
    private const float Lean = 0.24f, Height = 0.82f;

    /// <summary>How far it keeps from its owner.</summary>
    private const float Step = 0.46f;

    /// <summary>So near to the moon it changes sides.</summary>
    private const float TurnsWithin = 0.4f;

    [Setting] private SpriteRenderer body = null!;

    /// <summary>One for each beat; the first also turns the cartwheels.</summary>
    [Setting] private Sprite[] poses = [];

    private SpecialCitizensController? people;

    /// <summary>Where in the dance it has begun.</summary>
    private int? first;

    public override Rect LocalBounds => new(-Reach, -Reach, 2 * Reach, 2 * Reach);

    /// <summary>A moon shines on somebody who can be seen.</summary>
    public bool IsThere => Light > 0 && body.Enabled;

    private float Light => people != null && people.Moon != null ? people.Moon.LightAt(Feet) : 0;
    private Vector2 Feet => new(Node.WorldPosition.X, Node.WorldPosition.Y);

    protected override void OnStarted()
    {
        people = Object.GetInParents<Map>()!.Get<SpecialCitizensController>();
        first ??= Chance.Range(0, Figures * poses.Length);
    }

    /// <summary>Dances on where its owner has been, as long as he is still seen there.</summary>
    internal void StayWith(Afterimage owner)
    {
        SpriteRenderer? left = owner.Object.GetInChildren<SpriteRenderer>();
        if (left == null)
            return;
        DancingShadow copy = new SceneObject(Object.Name, owner.Node).Add<DancingShadow>();
        copy.Node.WorldPosition = Node.WorldPosition;
        (copy.body, copy.poses, copy.people, copy.first, copy.Color) = (left, poses, people, first, Color);
    }

    protected override void OnLateUpdate() => Node.LocalPosition = Node.LocalPosition with { Z = Node.LocalPosition.Z + MagicMoon.GroundDepth - Node.WorldZ };

    protected override void Draw(DrawList list)
    {
        if (!IsThere)
            return;
        // After so many beats the dance repeats itself.
        float beat = Time.Endless(BeatsASecond, 2 * BeatsOfFigure * Figures * poses.Length);
        int begun = first!.Value, figure = (int)(beat / BeatsOfFigure) + begun;
        bool isCartwheel = figure % Figures == 0;
        Sprite picture = poses[isCartwheel ? 0 : ((int)beat + begun) % poses.Length];
        float light = Light;
        list.AddSprite(picture, picture.Bounds,
            Dance(beat, isCartwheel, figure % 2 == 0) * OnGround(people!.Moon!.Foot, light), Color.WithAlpha(Color.A * body.Alpha * light));
    }

    /// <summary>How it moves upright, as its owner might.</summary>
    private static Matrix3x2 Dance(float beat, bool isCartwheel, bool isMirrored)
    {
        float swing = MathF.Sin(beat * MathF.PI), turn = isCartwheel ? MathF.Tau * Easing.EaseInOutQuad(beat / BeatsOfFigure % 1) : 0;
        return Matrix3x2.CreateScale(isMirrored ? -1 : 1, 1) * Matrix3x2.CreateRotation(turn, Middle) * Matrix3x2.CreateRotation(Sway * swing)
            * Matrix3x2.CreateTranslation(0, Leap * MathF.Abs(swing));
    }

    /// <summary>Lays it down a step away from its owner, on the side that the moon doesn't see. It keeps its head up, or nobody could tell what it does.</summary>
    private Matrix3x2 OnGround(Vector2 moon, float light)
    {
        Vector2 feet = Feet;
        float side = Math.Clamp((feet.X - moon.X) / TurnsWithin, -1, 1);
        return new(1, 0, side * Lean * light, Height * light, feet.X + side * Step, feet.Y);
    }
}
