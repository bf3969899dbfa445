namespace Quarrowfall.Town.Land.Ambience;

/// <summary>
/// The airship's test flight. It tows a corner of the night once round over the town; where it has passed it is evening, and light shines from the houses.
/// Meanwhile only its berth is on the ground.
/// </summary>
public sealed class EveningFlight : Drawable
{
    /// <summary>Seconds for the whole flight.</summary>
    public const float FlightTime = 14;

    /// <summary>The part of it for going up, as for coming down.</summary>
    private const float Rise = 0.1f;

    /// <summary>Seconds in which it gets dark, for which the evening stays after the landing, and in which it goes.</summary>
    private const float Falls = 3, Stays = 6, Goes = 5;

    /// <summary>Parts of the flight at which it turns about, each with the part that this takes.</summary>
    private const float FirstTurn = 0.07f, SecondTurn = 0.48f, TurnTime = 0.04f;

    /// <summary>It flies an oval of this width and height to the right of its berth, so high over the ground; in the town's units.</summary>
    private static readonly Vector2 Oval = new(11, 3.4f);
    private const float Height = 1.9f;

    /// <summary>Where the night is tied to it.</summary>
    private static readonly Vector2 Stern = new(0.78f, 1.3f);

    /// <summary>The night is drawn in so many pieces, each as old as this in seconds, and flutters.</summary>
    private const int Pieces = 26;
    private const float PieceAge = 0.09f, Flutter = 0.16f;

    /// <summary>Half the height of what the player sees when he flies along, and the part of the flight in which he comes near.</summary>
    private const float Near = 3.3f, Approach = 0.25f;

    /// <summary>It is evening in the whole town, whatever the camera shows.</summary>
    private const float Reach = 80;

    /// <summary>How the evening lies behind it: in so many patches, each later by so many seconds.</summary>
    private const int Patches = 13;
    private const float PatchAge = 0.75f;
    private static readonly Vector2 PatchSize = new(9, 6);

    /// <summary>It sets out when this comes into the town.</summary>
    [Setting] private string occasion = "";

    [Setting] private Sprite aloft = null!, berth = null!, night = null!, glow = null!;

    /// <summary>The colours of the evening over the town, of the shadow where the night has passed, and of the light in the windows.</summary>
    [Setting] private Color dusk, shade, lamp;

    private TownLights lights = null!;
    private MapObject ship = null!;

    /// <summary>Kept, because the ship is destroyed together with its flight.</summary>
    private Signal<MapObject>? built;
    private Sprite? moored;
    private bool isEvening;
    private float start;

    public override Rect LocalBounds => !isEvening ? default : new(-Reach, -Reach, 2 * Reach, 2 * Reach);

    /// <summary>How much of the flight is over, from 0 to 1.</summary>
    private float Passed => (Time.Now - start) / FlightTime;

    private Vector2 Home => Node.WorldPosition.AsVector2();

    protected override void OnStarted()
    {
        ship = Object.GetInParents<MapObject>()!;
        built = ship.Map.ObjectBuilt;
        built.Add(OnBuilt);
        lights = new(ship.Map);
    }

    protected override void OnUpdate()
    {
        if (moored is not null && Passed >= 1)
            (ship.CurrentLevel.Picture.Sprite, moored) = (moored, null);
        isEvening &= Time.Now < start + FlightTime + Stays + Goes;
    }

    protected override void OnDestroyed() => built?.Remove(OnBuilt);

    private void OnBuilt(MapObject built)
    {
        if (built.identifier != occasion || isEvening)
            return;
        moored = ship.CurrentLevel.Picture.Sprite;
        ship.CurrentLevel.Picture.Sprite = berth;
        start = Time.Now;
        isEvening = true;
        Run(lights.Find());
        Sound.Play("night_rises");
        ship.Map.mapPanZoom.Accompany(SeenAt, Near, FlightTime, Approach);
    }

    protected override void Draw(DrawList list)
    {
        if (!isEvening)
            return;
        float passed = Math.Clamp(Passed, 0, 1);
        DrawEvening(list, Smooth(Math.Min((Time.Now - start) / Falls, (start + FlightTime + Stays + Goes - Time.Now) / Goes)));
        if (moored is null)
            return;
        float landed = Smooth((passed - 1 + Rise) / Rise);
        DrawNight(list, passed, 1 - landed);
        list.AddSprite(aloft, PlaceAt(passed), new(FacingAt(passed), 1), Color.Lerp(Color.White, dusk, landed), turn: 0.03f * MathF.Sin(MathF.PI * passed) * MathF.Sin(Time.Endless(1.3f)));
    }

    private void DrawEvening(DrawList list, float strength)
    {
        Span<(Vector2 Place, float Strength)> patches = stackalloc (Vector2, float)[Patches];
        for (int i = 0; i < Patches; i++)
        {
            float then = Passed - i * PatchAge / FlightTime;
            patches[i] = (GroundAt(then), then < 0 ? 0 : strength * (1 - (float)i / Patches));
            DrawGlow(list, patches[i].Place, PatchSize, shade.WithAlpha(0.22f * patches[i].Strength));
        }
        list.Fill(list.View, dusk.WithAlpha(strength), Blend.Multiplied);
        foreach ((Vector2 place, float size) in lights.All)
        {
            float dark = 0.6f * strength;
            foreach ((Vector2 middle, float own) in patches)
                dark += 0.3f * own * Math.Max(1 - Vector2.Distance(middle, place) / PatchSize.X * 2, 0);
            DrawGlow(list, place, new(size), lamp.WithAlpha(Math.Min(dark, 1) * (0.75f + 0.05f * MathF.Sin(Time.Endless(3) + place.X * 5))), Blend.Additive);
        }
    }

    /// <summary>The quilt goes where the ship has been a moment before.</summary>
    /// <param name="length">As a part of the whole; in the end the ship has drawn all of it in.</param>
    private void DrawNight(DrawList list, float passed, float length)
    {
        Ribbon.Draw(list, night, Pieces, TowAt, Color.White);

        Vector2 TowAt(int piece)
        {
            float then = Math.Max(passed - piece * PieceAge * length / FlightTime, 0);
            return PlaceAt(then) + Stern * new Vector2(FacingAt(then), 1) + new Vector2(0, Flutter * length * piece / Pieces * MathF.Sin(Time.Endless(4) - piece * 0.45f));
        }
    }

    private void DrawGlow(DrawList list, Vector2 place, Vector2 size, Color color, Blend blend = Blend.Normal) =>
        list.AddSprite(glow, Rect.Around(place, size), Matrix3x2.Identity, color, blend);

    private Vector2 GroundAt(float passed)
    {
        (float sin, float cos) = MathF.SinCos(MathF.PI + MathF.Tau * Smooth(passed));
        return Home + Oval / 2 * new Vector2(1 + cos, sin);
    }

    private Vector2 PlaceAt(float passed) => GroundAt(passed) + new Vector2(0, Height * Smooth(Math.Min(passed, 1 - passed) / Rise));

    /// <summary>The ship, up to the top of its balloon, and some of the night behind it.</summary>
    private Vector2 SeenAt(float passed)
    {
        Vector2 place = PlaceAt(passed), before = PlaceAt(Math.Max(passed - Pieces * PieceAge / FlightTime, 0));
        return new(float.Lerp(place.X, before.X, 0.3f), place.Y + Stern.Y);
    }

    /// <summary>1 as it is drawn, to the left; -1 to the right.</summary>
    private static float FacingAt(float passed) => 1 - 2 * Smooth((passed - FirstTurn) / TurnTime) + 2 * Smooth((passed - SecondTurn) / TurnTime);

    private static float Smooth(float part) => Easing.SmoothStep(Math.Clamp(part, 0, 1));
}
