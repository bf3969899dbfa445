using Citizens;

namespace Game.Cutscenes;

/// <summary>A magic sphere appears on its hill. People come to see it, and find that their shadows dance.</summary>
internal sealed class SphereScene : StoryScene
{
    public const string Sphere = "b_magicSphere_hill";

    private const float FlightTime = 1;

    /// <summary>Seconds for which the music dances with the shadows.</summary>
    private const float DanceTime = 24;

    /// <summary>How many come, and the middle of their place: between the sphere and the player.</summary>
    private const int Onlookers = 8;
    private static readonly Vector2 BeforeSphere = new(0, -0.9f);

    /// <summary>Where the camera looks: the sphere is over it, and the dancing shadows are under it.</summary>
    private static readonly Vector2 Between = new(0, 0.4f);

    public override string Thing => Sphere;

    public override MapObject? Give(Map map) => Stand(map);

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        gift.Give();
        if (gift.Built == null)
            yield break;
        map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, gift.Built.Cell.Position + Between, FlightTime);
        Crowd.Gather(map, gift.Built.Cell.Position + BeforeSphere, Onlookers);
        SoundController.SwitchSoundEnvironmentToDance(isDancing: true);
        Tween.Delay(DanceTime, static () => SoundController.SwitchSoundEnvironmentToDance(isDancing: false)).Target(map).Start();
        yield return Wait.Seconds(FlightTime);
    }

    /// <summary>The sphere of the town; without one it gets it right before the player's eyes, if there is room. The story has made some.</summary>
    public static MapObject? Stand(Map map)
    {
        MapObject? standing = map.MapObjectsController.FindExistingObject(Sphere), template = MapObjectsController.FindObject(Sphere);
        if (standing != null || template == null)
            return standing;
        Cell middle = Cell.At(map.mapPanZoom.Position), place = middle.Plus(-template.columns / 2, -template.rows / 2);
        return map.BuildReward(Sphere, map.MapCellsController.CanPlaceBuildInCell(place, template) ? place : map.MapCellsController.FindFreeSpaceAroundCameraViewCenter(template), level: 1);
    }
}
