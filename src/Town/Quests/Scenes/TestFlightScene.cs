using Quarrowfall.Town.Land.Ambience;

namespace Game.Cutscenes;

/// <summary>The airship takes a corner of the night for a flight over the town. For one minute it is really evening, and nobody says a word.</summary>
internal sealed class TestFlightScene : StoryScene
{
    private const string Ship = "b_flyingShip_balloon";

    /// <summary>What was left over from the ship stands beside it.</summary>
    private static readonly Cell BalloonsPlace = new(45, 71);

    /// <summary>Half the height of what is seen when it casts off, and the seconds of the way there.</summary>
    private const float Zoom = 3.6f, FlightTime = 1.6f;

    /// <summary>The ship rises out of the middle of the picture.</summary>
    private static readonly Vector2 Over = new(0, 0.8f);

    public override string Thing => "d_balloons";

    public override IReadOnlyList<BuildingDescription> Buildings => [new(Thing) { Position = BalloonsPlace }];

    /// <summary>Everybody looks at the ship.</summary>
    public override bool IsSeenLater => true;

    public override MapObject? Give(Map map)
    {
        MapObject? standing = StageIn(map);
        return map.BuildReward(Thing, standing != null ? standing.Cell : BalloonsPlace, level: 1, isQuiet: true);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        MapObject? ship = map.MapObjectsController.FindExistingObject(Ship);
        if (ship == null)
            yield break;
        map.mapPanZoom.ZoomTo(Zoom, ship.Cell.Position + ship.Middle + Over, FlightTime);
        yield return Wait.Seconds(FlightTime);
        gift.Give();
        yield return Wait.Seconds(EveningFlight.FlightTime);
    }
}
