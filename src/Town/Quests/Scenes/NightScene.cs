using Quarrowfall.Town.Land.Ambience;

namespace Game.Cutscenes;

/// <summary>Everybody pulls on one rope, and the night goes up over the town. The moon is its button, and the scientist's moon glows with joy.</summary>
internal sealed class NightScene : StoryScene
{
    private const string Moon = "b_magicSphere";
    private const int Glowing = 2;

    /// <summary>Half the height of what is seen: as much of the town as the night goes over; and the seconds of the way there.</summary>
    private const float Zoom = 5.4f, FlightTime = 1.6f;
    private static readonly Cell MiddleOfTown = new(63, 53);

    public override string Thing => Moon;

    public override string NameTerm => "story_night";

    public override MapObject? Give(Map map)
    {
        MapObject? moon = StageIn(map);
        return map.BuildReward(Moon, moon != null ? moon.Cell : SphereScene.UsualPlace, Glowing, isQuiet: true);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        map.mapPanZoom.ZoomTo(Zoom, MiddleOfTown.Position, FlightTime);
        yield return Wait.Seconds(FlightTime);
        gift.Give();
        yield return Wait.Seconds(NightSky.HangingTime);
    }
}
