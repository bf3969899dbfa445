using Citizens;
using Quarrowfall.Town.Land.Effects;

namespace Game.Cutscenes;

/// <summary>The scientist takes his moon to the power of two. Its light reaches him too, and he becomes what he has always wanted to discover.</summary>
internal sealed class MosslingScene : StoryScene
{
    private const string GreaterMoon = "b_magicSphere";

    /// <summary>Seconds of the flight to the moon, in which the scientist comes, and of each of the two pulses with which it takes a run-up.</summary>
    private const float FlightTime = 1.2f, PulseTime = 0.6f;

    /// <summary>Seconds until its light reaches the scientist, and until the smoke hides him.</summary>
    private const float LightTime = 0.7f, SmokeTime = 0.3f, SmokeEnd = 4;

    private const float GrowthTime = 1.2f;
    private const int Hops = 6, Onlookers = 6;

    /// <summary>Where people stand, seen from the moon.</summary>
    private static readonly Vector2 BeforeMoon = new(0, -0.8f);

    /// <summary>What the camera sees from top to bottom when it comes over him, and when he speaks. He stands on its middle: the words come below.</summary>
    private const float NearHim = 1.9f;

    private static readonly Vector3 FirstPulse = new(0.06f, 0.06f, 0), SecondPulse = new(0.14f, 0.14f, 0), SmallMoon = new(0.6f, 0.6f, 1);

    public override string Thing => GreaterMoon;

    public override MapObject? StageIn(Map map)
    {
        MapObject? great = base.StageIn(map);
        return great != null ? great : map.MapObjectsController.FindExistingObject(SphereScene.Sphere);
    }

    public override MapObject? Give(Map map)
    {
        map.Get<SpecialCitizensController>()!.Citizens.SwitchCreature(true);
        Grow(map)?.End();
        return StageIn(map);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        SpecialCitizensController town = map.Get<SpecialCitizensController>()!;

        // It has grown already, only nobody sees it yet: people stand where it won't hide them.
        ObjectChange? growth = Grow(map);
        MapObject moon = StageIn(map)!;
        try
        {
            NavCell? stand = Crowd.Gather(map, Crowd.FindOpenGround(map, moon.Cell.Position + BeforeMoon), Onlookers, star: town.Citizens.GetOrCreateCitizenByName(CitizenName.Scientist));
            Rect seen = moon.PictureAt(moon.Cell);
            if (stand is { } feet)
                seen = Rect.FromCorners(Vector2.Min(seen.Min, feet.Position), Vector2.Max(seen.Max, feet.Position));
            map.mapPanZoom.ZoomToSee(seen, map.mapPanZoom.pinchMin, FlightTime);
            yield return Wait.Seconds(FlightTime);
            ReplaceBuildingScene.ShowMagic(map, moon, "4x4");
            foreach (Vector3 pulse in (Vector3[])[FirstPulse, SecondPulse])
            {
                Sound.Play("magic_01");
                Tween.PunchScale(growth is null ? moon.CurrentLevel.Picture : growth.Old, pulse, PulseTime).Start();
                yield return Wait.Seconds(PulseTime);
            }
            if (growth is not null)
                ShowGrowth(map, growth);
            town.LookAt(moon.Cell.Position + moon.Middle);
            yield return Wait.Seconds(LightTime);
            if (stand is not { } here)
                yield break;
            map.mapPanZoom.CloseUp(NearHim, here.Position, FlightTime);
            yield return Wait.Seconds(FlightTime);
            Smoke(map, here);
            yield return Wait.Seconds(SmokeTime);
            gift.Give();
            ScenarioCitizen? creature = town.Citizens.GetCitizen(CitizenName.Creature);
            if (creature != null)
                creature.MoveLogic.Rejoice(here, Hops);
        }
        finally
        {
            growth?.End();
        }
    }

    /// <summary>Puts the greater moon in the place of the small one; null where it stands already.</summary>
    private static ObjectChange? Grow(Map map)
    {
        MapObject? small = map.MapObjectsController.FindExistingObject(GreaterMoon) != null ? null : SphereScene.Stand(map);
        return small == null ? null : map.Replace(small, GreaterMoon);
    }

    /// <summary>The small one goes into the great one.</summary>
    private static void ShowGrowth(Map map, ObjectChange growth)
    {
        Sound.Play("magic_02");
        growth.FadeOut();
        growth.FadeIn();
        Node grown = growth.Made.CurrentLevel.Node;
        grown.LocalScale = SmallMoon;
        Tween.Scale(grown, GrowthTime).To(Vector3.One).Ease(Easing.EaseOutElastic).Start();
        map.OnReplaced(growth);
    }

    private static void Smoke(Map map, NavCell cell)
    {
        SceneObject smoke = Resources.Load<SceneObject>("town/effects/mossling")!.Clone(map.ObjectsRoot);
        smoke.Node.LocalPosition = new(cell.Position, Cell.LayerAt(cell.Position));
        Sound.Play("mossling");
        Tween.Delay(SmokeEnd, smoke.Destroy).Target(smoke).Start();
    }
}
