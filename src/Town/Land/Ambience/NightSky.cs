namespace Quarrowfall.Town.Land.Ambience;

/// <summary>
/// How the night is hung up: a quilt that everybody pulls over the town, heave by heave, until the moon buttons it shut and its stars light up;
/// and how it ends: all stars go out but the smallest, and that becomes the morning star. It takes the upper half of what the player sees, however near he is.
/// As long as it is night its hem hangs over whoever speaks.
/// </summary>
public sealed class NightSky : Drawable
{
    /// <summary>Seconds of its going up: before the first heave, for each of them, and those at which the moon sets out, arrives, and the stars begin.</summary>
    private const float Beginning = 1.2f, HeaveTime = 1.3f, MoonComes = 6.8f, MoonTime = 1.3f, StarsCome = 8.5f;
    private const int Heaves = 4;

    /// <summary>Seconds until everybody has seen all of it.</summary>
    public const float HangingTime = 15;

    /// <summary>So much of the view it takes while somebody speaks below it, how fast it gets there, and where nothing of it is seen any more.</summary>
    private const float OverWords = 0.25f, Speed = 1.8f, OutOfSight = -0.06f;

    /// <summary>Seconds between two stars, and in which one comes or goes.</summary>
    private const float StarGap = 0.11f, StarTime = 0.45f;

    /// <summary>Seconds of the morning after which the smallest star begins to shine, and has gone.</summary>
    private const float SmallestShines = 1.4f, SmallestGoes = 9;

    /// <summary>Seconds in which the smallest star goes up when it is hung by itself, and for which it is seen before anybody speaks of it.</summary>
    private const float SmallestRises = 3.2f, SmallestStays = 12;

    /// <summary>Seconds until the others begin to go out while somebody speaks of that, and between two of them.</summary>
    private const float OthersGo = 1, OthersGap = 0.28f;

    private const float LongAgo = 1000;

    /// <summary>Every so many stars sound, each a note higher.</summary>
    private const int StarsOfNote = 3;
    private const string StarNote = "MagicTimeMove";

    /// <summary>The cloth waves in so many pieces: so high on its way, and so high when it hangs.</summary>
    private const int Pieces = 20;
    private const float Wave = 0.16f, Breath = 0.02f;

    private const float Wider = 1.03f, Unit = SpriteRenderer.UnitScale;

    [Setting] private Sprite cloth = null!, moon = null!, star = null!, glow = null!, rays = null!;

    /// <summary>Places on the cloth, from the middle of its upper edge, and sizes. The first is the smallest star, where it hangs alone.</summary>
    [Setting] private Vector3[] stars = [];

    /// <summary>The buttonhole.</summary>
    [Setting] private Vector2 hole;

    private float hung = -LongAgo, smallestHung = -LongAgo, faded = -LongAgo, othersGo = float.PositiveInfinity;
    private int sounded;

    /// <summary>The part of the view over its hem, and how much of the smallest star is seen.</summary>
    private float part = OutOfSight, smallest;

    /// <summary>Somebody speaks in the night; and somebody has spoken since the smallest star was hung up.</summary>
    private bool isOverWords, isGreeted = true;

    /// <summary>What was seen when the smallest star began to shine: it stays there, wherever the camera goes.</summary>
    private Rect morning;

    public override Rect LocalBounds => IsSeen || smallest > 0 || IsFading ? new(-100, -100, 200, 200) : default;

    private float Passed => Time.Now - hung;
    private bool IsHanging => Passed < HangingTime;
    private bool IsSeen => part > OutOfSight;
    private bool IsFading => Time.Now - faded < SmallestGoes;

    public void Hang()
    {
        hung = Time.Now;
        part = 1;
        sounded = 0;
        Sound.Play("night_rises");
    }

    /// <summary>Somebody has kept the smallest star in his pocket. It goes up from the middle of what the player sees.</summary>
    public void HangSmallest()
    {
        smallestHung = Time.Now;
        isGreeted = false;
        Sound.Play("event_star_fly");
    }

    public void Fade() => faded = Time.Now;

    /// <summary>On another evening all are there again, and the next words aren't about their going out.</summary>
    public void LightAll() => (othersGo, isGreeted) = (float.PositiveInfinity, false);

    /// <summary>Lets it be seen over whoever speaks. When they have greeted the smallest star, the next words are about the others: they go out.</summary>
    /// <param name="isSpeaking">Somebody speaks, and it is night.</param>
    /// <param name="isComplete">The smallest star hangs, too.</param>
    internal void HangOverWords(bool isSpeaking, bool isComplete)
    {
        if (isSpeaking && !isOverWords && isComplete)
        {
            if (isGreeted)
                othersGo = Math.Min(othersGo, Time.Now + OthersGo);
            isGreeted = true;
        }
        isOverWords = isSpeaking;
        float goal = IsHanging ? 1 : isSpeaking ? OverWords : OutOfSight, step = Time.Delta * Speed;
        part = MathF.Abs(goal - part) < 0.005f ? goal : float.Lerp(part, goal, Math.Min(step, 1));
        bool isSmallestSeen = Time.Now - smallestHung < SmallestStays || isSpeaking && isComplete;
        smallest = Math.Clamp(smallest + (isSmallestSeen ? step : -step), 0, 1);
    }

    /// <summary>Below this it is night already.</summary>
    internal float HemIn(Rect view) => IsHanging && Passed < MoonComes ? Math.Clamp(TopIn(view) - cloth.Size.Y * Unit * ScaleIn(view) / 2, view.Y, view.Top) : view.Top;

    protected override void OnUpdate()
    {
        int lit = Math.Min((int)((Passed - StarsCome) / StarGap), stars.Length);
        if (!IsHanging || lit < sounded)
            return;
        Sound.SetStep(StarNote, sounded / StarsOfNote);
        Sound.Play(StarNote);
        sounded += StarsOfNote;
    }

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        float scale = ScaleIn(view);
        if (IsSeen)
        {
            Vector2 top = new(view.X + view.Width / 2, TopIn(view));
            DrawCloth(list, top, scale);
            DrawMoon(list, view, top, scale);
            for (int i = 1; i < stars.Length; i++)
                DrawStar(list, top, scale, stars[i], Math.Min(Pop((Passed - StarsCome - i * StarGap) / StarTime), 1 - (Time.Now - othersGo - (stars.Length - i) * OthersGap) / StarTime), i);
        }
        if (smallest > 0)
            DrawSmallest(list, new(view.X + view.Width / 2, view.Top), view.Height / 2, scale, Time.Now - smallestHung);
        if (!IsFading)
            return;
        if (Time.Now - faded < SmallestShines)
            morning = view;
        DrawMorning(list, new(morning.X + morning.Width / 2, morning.Top), ScaleIn(morning), Time.Now - faded);
    }

    private void DrawCloth(DrawList list, Vector2 top, float scale)
    {
        Vector2 size = cloth.Size * Unit * scale;
        float wave = float.Lerp(Wave, Breath, Rise) * scale;
        Ribbon.Draw(list, cloth, Pieces, Line, Color.White, scale);

        Vector2 Line(int piece) => top + new Vector2(((float)piece / Pieces - 0.5f) * size.X, wave * MathF.Sin(Time.Endless(2.2f) - piece * 0.5f) - size.Y / 2);
    }

    /// <summary>It comes rolling from the right, and is buttoned.</summary>
    private void DrawMoon(DrawList list, Rect view, Vector2 top, float scale)
    {
        float way = (Passed - MoonComes) / MoonTime;
        if (way <= 0)
            return;
        Vector2 end = top + hole * Unit * scale;
        float eased = Easing.EaseOutCubic(Math.Min(way, 1)), after = Math.Max(way - 1, 0) * MoonTime;
        Vector2 place = Vector2.Lerp(new(view.Right + scale, view.Y + view.Height / 3), end, eased) + new Vector2(0, MathF.Sin(MathF.PI * eased) * scale);
        float size = scale * (1 + 0.3f * MathF.Exp(-5 * after) * MathF.Sin(after * 14));
        list.AddSprite(glow, place, new(5 * size), new Color(1, 0.93f, 0.72f, 0.5f * Math.Min(way, 1)), blend: Blend.Additive);
        list.AddSprite(moon, place, new(size), Color.White, (1 - eased) * 2 * MathF.Tau);
    }

    private void DrawStar(DrawList list, Vector2 top, float scale, Vector3 own, float strength, int number)
    {
        if (strength <= 0)
            return;
        Vector2 place = top + own.AsVector2() * Unit * scale;
        float size = own.Z * scale * strength, twinkle = 0.75f + 0.25f * MathF.Sin(Time.Endless(2.6f) + number * 1.7f);
        list.AddSprite(glow, place, new(0.75f * size), new Color(1, 0.88f, 0.55f, 0.8f * twinkle * Math.Min(strength, 1)), blend: Blend.Additive);
        list.AddSprite(star, place, new(size), Color.White.WithAlpha(Math.Min(strength, 1)), 0.12f * MathF.Sin(Time.Endless(1.3f) + number));
    }

    private void DrawSmallest(DrawList list, Vector2 top, float way, float scale, float passed)
    {
        float below = way * (1 - Easing.EaseInOutSine(Math.Min(passed / SmallestRises, 1)));
        float shown = smallest * Pop(passed / StarTime);
        Vector2 at = top - new Vector2(0, below);
        list.AddSprite(rays, at + stars[0].AsVector2() * Unit * scale, new(0.9f * scale * shown), new Color(1, 0.95f, 0.7f, 0.5f * shown), Time.Endless(0.2f), Blend.Additive);
        DrawStar(list, at, scale, stars[0] with { Z = stars[0].Z * 2.6f }, shown, 0);
    }

    private void DrawMorning(DrawList list, Vector2 top, float scale, float passed)
    {
        float shine = Math.Clamp((passed - SmallestShines) / 2, 0, 1), end = Math.Clamp(SmallestGoes - passed, 0, 1);
        Vector2 place = top + stars[0].AsVector2() * Unit * scale;
        list.AddSprite(rays, place, new(1.3f * scale * shine * end), new Color(1, 0.95f, 0.7f, 0.55f * shine), Time.Endless(0.2f), Blend.Additive);
        DrawStar(list, top, scale, stars[0] with { Z = stars[0].Z * (2 + 1.2f * Easing.EaseOutBack(shine)) }, Math.Min(Math.Min(passed / StarTime, 1), end), 0);
    }

    /// <summary>How much of its way up is done, from 0 to 1. Everybody pulls at once, and then takes a breath.</summary>
    private float Rise
    {
        get
        {
            float heaves = Math.Clamp((Passed - Beginning) / HeaveTime, 0, Heaves);
            return (MathF.Floor(heaves) + Easing.EaseInOutCubic(heaves % 1)) / Heaves;
        }
    }

    /// <summary>Its upper edge: from below the view to its top, and at last so far above it that only the hem is seen.</summary>
    private float TopIn(Rect view) => float.Lerp(view.Y, view.Top, Rise) + Math.Max(cloth.Size.Y * Unit * ScaleIn(view) - part * view.Height, 0);

    private float ScaleIn(Rect view) => view.Width * Wider / (cloth.Size.X * Unit);

    /// <summary>A little too large at first.</summary>
    private static float Pop(float progress) => progress <= 0 ? 0 : Easing.EaseOutBack(Math.Min(progress, 1));
}
