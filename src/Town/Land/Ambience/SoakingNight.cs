namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The night in the wash: it lies on the lake from one quest to another, and the waves go through it.</summary>
public sealed class SoakingNight : Drawable
{
    private const int Rows = 16;

    /// <summary>How high the waves are, in the town's units, and the seconds in which it is spread out, or pulled from the water.</summary>
    private const float Wave = 0.035f, SpreadTime = 1.2f;

    [Setting] private Sprite night = null!;

    /// <summary>It lies on the mud until somebody finds that.</summary>
    [Setting] private Sprite foam = null!;
    [Setting] private string laidInBy = "", rinsedAfter = "", pulledOutBy = "";

    private float foamAlpha;

    public override Rect LocalBounds => Alpha > 0 ? new(night.Bounds.X, night.Bounds.Y - Wave, night.Bounds.Width, night.Bounds.Height + 2 * Wave) : default;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private bool Soaks => !State.Current.IsAlien && Story.IsRewarded(laidInBy) && !Story.IsRewarded(pulledOutBy);

    private bool IsFoamy => Story.GetQuestCompleteTotalCount(rinsedAfter) == 0;

    protected override void OnEnabled() => (Alpha, foamAlpha) = (Soaks ? 1 : 0, IsFoamy ? 1 : 0);

    protected override void OnUpdate()
    {
        Alpha = Fade(Alpha, Soaks);
        foamAlpha = Fade(foamAlpha, IsFoamy);
    }

    private static float Fade(float alpha, bool isSeen) => Math.Clamp(alpha + (isSeen ? 1 : -1) * Time.Delta / SpreadTime, 0, 1);

    protected override void Draw(DrawList list)
    {
        DrawOnWaves(list, night, Color);
        if (foamAlpha > 0)
            DrawOnWaves(list, foam, Color.WithAlpha(Color.A * foamAlpha));
    }

    private void DrawOnWaves(DrawList list, Sprite picture, Color tint)
    {
        Rect whole = picture.Bounds;
        float row = whole.Height / Rows;
        for (int i = 0; i < Rows; i++)
        {
            float low = HeightOf(i), high = HeightOf(i + 1);
            list.AddSprite(picture, new(whole.X, 0, whole.Width, high - low), new(0, (float)i / Rows, 1, 1f / Rows),
                Matrix3x2.CreateTranslation(Node.WorldPosition.X, Node.WorldPosition.Y + low), tint);
        }

        float HeightOf(int line) => whole.Y + line * row + Wave * MathF.Sin(Time.Endless(1.6f) + line * 0.9f);
    }
}
