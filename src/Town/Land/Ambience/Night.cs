namespace Quarrowfall.Town.Land.Ambience;

/// <summary>
/// The real night. The town hangs it up at the end of the story, and it stays until somebody wakes by the morning star.
/// What stands in the town says whether it is night, so there is nothing to save. After the story it comes back for an evening with each wish.
/// </summary>
public sealed class Night : Drawable
{
    /// <summary>Of the thing with which the night comes, and of the one with which it goes.</summary>
    private const int Glowing = 2, Awake = 2;

    /// <summary>Seconds in which it gets dark, those until the morning star shines, and those of the whole morning.</summary>
    private const float FallTime = 3, UntilMorningStar = 3.5f, MorningTime = 9;

    /// <summary>How dark it is above the hem of the night while that goes up, how red the morning, and how bright the lights.</summary>
    private const float Dusk = 0.5f, DawnDepth = 0.26f, LampStrength = 0.55f;

    private const float LookEvery = 0.5f, Reach = 80;

    /// <summary>It falls when this glows, and ends when that one wakes.</summary>
    [Setting] private string falls = "", ends = "";

    /// <summary>With this the last star is hung up.</summary>
    [Setting] private string last = "";

    [Setting] private NightSky sky = null!;
    [Setting] private Sprite glow = null!;

    /// <summary>The colours of the night, the dawn, and the light in the windows.</summary>
    [Setting] private Color shade, dawn, lamp;

    private TownLights lights = null!;
    private Map map = null!;
    private bool hasAllStars, isEvening;
    private float darkness, nextLook, morning = float.NegativeInfinity;

    /// <summary>The town lies in the night.</summary>
    public bool IsNight { get; private set; }

    public override Rect LocalBounds => darkness > 0 || IsMorning ? new(-Reach, -Reach, 2 * Reach, 2 * Reach) : default;

    private bool IsMorning => Time.Now < morning + MorningTime;
    private bool IsDark => IsNight && !IsMorning || isEvening;

    /// <summary>Lets the morning come. Answers the seconds until only the morning star is left.</summary>
    public float Break()
    {
        morning = Time.Now;
        sky.Fade();
        return UntilMorningStar;
    }

    /// <summary>It gets dark until <see cref="Leave"/>. Whoever came to the wishes when the story was shorter may not have seen the night yet: for him it stays light.</summary>
    public void ComeBack()
    {
        isEvening = map.HighestLevelOf(ends) >= Awake;
        sky.LightAll();
    }

    public void Leave() => isEvening = false;

    protected override void OnCreated()
    {
        map = Object.GetInParents<Map>()!;
        map.ObjectBuilt.Add(OnBuilt);
        lights = new(map);
    }

    protected override void OnDestroyed() => map.ObjectBuilt.Remove(OnBuilt);

    protected override void OnStarted()
    {
        Run(KeepLit());
        Look();
        darkness = IsNight ? 1 : 0;
    }

    protected override void OnUpdate()
    {
        if (Time.Now >= nextLook)
            Look();
        float goal = IsDark ? 1 : 0;
        sky.HangOverWords(IsDark && Stage.Current.IsSpeaking, hasAllStars);
        darkness = darkness < goal ? Math.Min(darkness + Time.Delta / FallTime, goal) : Math.Max(darkness - Time.Delta / UntilMorningStar, goal);
    }

    private void OnBuilt(MapObject built)
    {
        if (built.identifier == falls && built.CurrentLevel.level == Glowing)
            sky.Hang();
        else if (built.identifier == last && IsNight)
            sky.HangSmallest();
        Look();
    }

    private void Look()
    {
        nextLook = Time.Now + LookEvery;
        IsNight = map.HighestLevelOf(falls) >= Glowing && map.HighestLevelOf(ends) < Awake;
        hasAllStars = map.HighestLevelOf(last) > 0;
        SoundController.SwitchSoundEnvironmentToNight(IsDark);
    }

    private IEnumerator<Wait> KeepLit()
    {
        while (true)
        {
            yield return Wait.Until(() => IsNight || isEvening);
            yield return Wait.For(lights.Find());
        }
    }

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        float hem = sky.HemIn(view);
        if (hem < view.Top)
            list.Fill(Rect.FromCorners(new(view.X, hem), view.Max), shade.WithAlpha(Dusk * darkness), Blend.Multiplied);
        list.Fill(Rect.FromCorners(view.Min, new(view.Right, hem)), shade.WithAlpha(darkness), Blend.Multiplied);
        if (IsMorning)
            list.Fill(view, dawn.WithAlpha(DawnDepth * MathF.Sin(MathF.PI * (Time.Now - morning) / MorningTime)));
        foreach ((Vector2 place, float size) in lights.All)
        {
            float flicker = LampStrength + 0.05f * MathF.Sin(Time.Endless(3) + place.X * 5);
            Rect area = Rect.Around(place, new(size));
            if (area.Overlaps(view))
                list.AddSprite(glow, area, Matrix3x2.Identity, lamp.WithAlpha(darkness * (place.Y < hem ? 1 : Dusk) * flicker), Blend.Additive);
        }
    }
}
