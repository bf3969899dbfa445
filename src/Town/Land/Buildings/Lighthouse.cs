using Citizens;

namespace Quarrowfall.Town.Land.Buildings;

/// <summary>A star shines in it and turns two rays over the land. When the lighthouse is finished the player sees the star move in.</summary>
public sealed class Lighthouse : Component, IMapObjectPart
{
    private const string Identifier = "b_lighthouse", Nets = "d_nets";
    private const int LevelWithLight = 2;

    /// <summary>Seconds for a whole turn of the rays.</summary>
    private const float TurnTime = 18;

    /// <summary>A ray that looks at the player dazzles him; it isn't seen from the side.</summary>
    private const float FlashSharpness = 40;

    private const float HaloStrength = 0.7f;

    /// <summary>From the lantern's middle to its glass, where the rays begin.</summary>
    private const float LanternSize = 0.26f;

    private const float FlightTime = 1.5f, FlightHeight = 1.8f, FlareTime = 1.4f, Flare = 1.9f;

    /// <summary>Seconds in the new home until the draught up there tells.</summary>
    private const float FirstSneeze = 1.6f;

    [Setting] private SpriteRenderer[] rays = [];
    [Setting] private SpriteRenderer flash = null!;
    [Setting] private SpriteRenderer halo = null!;
    [Setting] private WetStar star = null!;

    /// <summary>The house as long as nobody is at home upstairs.</summary>
    [Setting] private Sprite unlit = null!;

    /// <summary>The star on its way.</summary>
    [Setting] private SceneObject flight = null!;

    private MapObject house = null!;
    private float strength = 1;

    /// <summary>The star lives there.</summary>
    public static bool IsFinished(Map map) => map.HighestLevelOf(Identifier) >= LevelWithLight;

    protected override void OnCreated()
    {
        house = Object.GetInParents<MapObject>()!;
        star.Sneezed += GoOutForAMoment;
    }

    protected override void OnUpdate()
    {
        float angle = Time.Endless(MathF.Tau / TurnTime);
        for (int i = 0; i < rays.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(angle + i * MathF.Tau / rays.Length);

            // The ray turns in a circle over the ground, which the screen shows flat.
            Vector2 way = new(cos, sin * Cell.HalfHeight / Cell.HalfWidth);
            rays[i].Node.LocalPosition = new(way * LanternSize, 0);
            rays[i].Node.LocalRotation = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            rays[i].Node.LocalScale = new(way.Length(), 1, 1);
            rays[i].Alpha = Math.Min(strength * MathF.Abs(cos), 1);
        }
        halo.Alpha = Math.Min(strength * HaloStrength, 1);
        flash.Alpha = Math.Min(strength * MathF.Pow(MathF.Abs(MathF.Sin(angle)), FlashSharpness), 1);
    }

    void IMapObjectPart.OnBuilt(MapObject mapObject) => Run(MoveIn());

    private IEnumerator<Wait> MoveIn()
    {
        SpriteRenderer picture = house.CurrentLevel.Picture;
        Sprite? lit = picture.Sprite;
        (picture.Sprite, strength) = (unlit, 0);
        MapObject? nets = house.Map.MapObjectsController.FindExistingObject(Nets);
        WetStar? guest = nets == null ? null : nets.Object.GetInChildren<WetStar>();
        Vector3 from = guest == null ? house.Node.WorldPosition : guest.Node.WorldPosition, to = star.Node.WorldPosition;
        if (guest != null)
            guest.Object.SetActive(false);
        flight.SetActive(true);
        Sound.Play("FlyStarSound");
        for (float way = 0; way < 1; way += Time.Delta / FlightTime)
        {
            flight.Node.WorldPosition = Vector3.Lerp(from, to, Easing.EaseInOutQuad(way)) + new Vector3(0, FlightHeight * MathF.Sin(way * MathF.PI), 0);
            yield return Wait.Frame;
        }
        flight.SetActive(false);
        picture.Sprite = lit;
        Sound.Play("CreateSun");
        LightUp();
        house.Map.Get<SpecialCitizensController>()!.LookAt(house.Cell.Position + house.Middle);
        yield return Wait.Seconds(FirstSneeze);
        star.Sneeze();
    }

    private void LightUp() => Tween.Value(FlareTime).Target(this).OnUpdate(progress => strength = float.Lerp(Flare, 1, progress)).Start();

    private void GoOutForAMoment()
    {
        const float darkTime = 0.25f;
        Tween.Stop(this);
        strength = 0;
        Tween.Delay(darkTime, LightUp).Target(this).Start();
    }
}
