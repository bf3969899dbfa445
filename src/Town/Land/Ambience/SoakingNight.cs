namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The night in the wash: it lies on the lake from one quest to another, and the waves go through it.</summary>
public sealed class SoakingNight : Drawable
{
    private const int Rows = 16;

    /// <summary>How high the waves are, in the town's units, and the seconds in which it is spread out, or pulled from the water.</summary>
    private const float Wave = 0.035f, SpreadTime = 1.2f;

    [Setting] private Sprite night = null!;
    [Setting] private string laidInBy = "", pulledOutBy = "";

    public override Rect LocalBounds => Alpha > 0 ? new(night.Bounds.X, night.Bounds.Y - Wave, night.Bounds.Width, night.Bounds.Height + 2 * Wave) : default;

    protected override void OnEnabled() => Alpha = Soaks ? 1 : 0;

    private bool Soaks => !State.Current.IsAlien && GameQuestsSingleton.Instance.QuestsManager is var story && story.IsRewarded(laidInBy) && !story.IsRewarded(pulledOutBy);

    protected override void OnUpdate()
    {
        float wanted = Soaks ? 1 : 0;
        if (Alpha != wanted)
            Alpha = Math.Clamp(Alpha + (wanted - Alpha > 0 ? 1 : -1) * Time.Delta / SpreadTime, 0, 1);
    }

    protected override void Draw(DrawList list)
    {
        Rect whole = night.Bounds;
        float row = whole.Height / Rows;
        for (int i = 0; i < Rows; i++)
        {
            float low = HeightOf(i), high = HeightOf(i + 1);
            list.AddSprite(night, new(whole.X, 0, whole.Width, high - low), new(0, (float)i / Rows, 1, 1f / Rows),
                Matrix3x2.CreateTranslation(Node.WorldPosition.X, Node.WorldPosition.Y + low), Color);
        }

        float HeightOf(int line) => whole.Y + line * row + Wave * MathF.Sin(Time.Now * 1.6f + line * 0.9f);
    }
}
