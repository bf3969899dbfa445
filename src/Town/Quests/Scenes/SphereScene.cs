using Citizens;
using Quarrowfall.Town.Land.Effects;

namespace Game.Cutscenes;

/// <summary>Glass, dust and soup simmer until there is a moon. People come to see it, and find that their shadows dance.</summary>
internal sealed class SphereScene : StoryScene
{
    public const string Sphere = "b_magicSphere_hill";

    /// <summary>Where the story has made room for it, and its camera looks.</summary>
    public static readonly Cell UsualPlace = new(68, 55);

    private const float FlightTime = 1.2f;

    /// <summary>What is seen from top to bottom while the moon rises from its pot, and while the shadows dance.</summary>
    private const float NearMoon = 3.4f, NearShadows = 3.8f;

    /// <summary>Seconds of each of the pulses with which it takes a run-up, of its growth, and those in which everybody only looks.</summary>
    private const float PulseTime = 0.6f, GrowthTime = 1.2f, Silence = 1.4f;
    private static readonly Vector3 Pulse = new(0.1f, 0.1f, 0), Seed = new(0.5f, 0.5f, 1);

    /// <summary>Seconds for which the music dances with the shadows.</summary>
    private const float DanceTime = 24;

    /// <summary>How many come, and the middle of their place: between the sphere and the player.</summary>
    private const int Onlookers = 6;
    private static readonly Vector2 BeforeSphere = new(0, -0.9f);

    public override string Thing => Sphere;

    public override IReadOnlyList<BuildingDescription> Buildings => [new(Sphere) { Position = UsualPlace }];

    public override MapObject? Give(Map map) => Stand(map);

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        // It stands already, only small: the camera has to know where.
        MapObject? moon = Stand(map);
        if (moon == null)
            yield break;
        try
        {
            moon.Node.LocalScale = Seed;
            map.mapPanZoom.CloseUp(NearMoon, moon.PictureAt(moon.Cell).Center, FlightTime);
            yield return Wait.Seconds(FlightTime);
            for (int i = 0; i < 2; i++)
            {
                Sound.Play("magic_01");
                Tween.PunchScale(moon.CurrentLevel.Picture, Pulse, PulseTime).Start();
                yield return Wait.Seconds(PulseTime);
            }
            Sound.Play("magic_02");
            BuildDoneEffect.Show(moon, BuildDoneEffect.EffectType.Build);
            Tween.Scale(moon.Node, GrowthTime).To(Vector3.One).Ease(Easing.EaseOutElastic).Start();
            yield return Wait.Seconds(GrowthTime);
            gift.Give();
            Map.ShowPrestige(moon, moon.CurrentLevel.Prestige);
            yield return Wait.Seconds(Silence);
        }
        finally
        {
            moon.Node.LocalScale = Vector3.One;
        }

        Vector2 floor = Crowd.FindOpenGround(map, moon.Cell.Position + BeforeSphere);
        CitizensSpawner people = map.Get<SpecialCitizensController>()!.Citizens;
        Crowd.Gather(map, floor, Onlookers, star: people.GetOrCreateCitizenByName(CitizenName.Scientist), witness: people.GetOrCreateCitizenByName(CitizenName.Councillor));
        map.mapPanZoom.CloseUp(NearShadows, floor, FlightTime);
        SoundController.SwitchSoundEnvironmentToDance(isDancing: true);
        Tween.Delay(DanceTime, static () => SoundController.SwitchSoundEnvironmentToDance(isDancing: false)).Target(map).Start();
        yield return Wait.Seconds(FlightTime + Silence);
    }

    /// <summary>The sphere of the town; one that has none gets it.</summary>
    public static MapObject? Stand(Map map)
    {
        MapObject? standing = map.MapObjectsController.FindExistingObject(Sphere);
        return standing != null ? standing : map.BuildReward(Sphere, UsualPlace, level: 1, isQuiet: true);
    }
}
