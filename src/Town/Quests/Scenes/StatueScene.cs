using Citizens;
using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Game.Cutscenes;

/// <summary>The great statue shows its face.</summary>
internal sealed class StatueScene : StoryScene
{
    private const float FlightTime = 1, CloudsTime = 2;

    /// <summary>The statue is taller than other things.</summary>
    private const float Zoom = 0.6f;
    private static readonly Vector2 Over = new(0, 1), Before = new(0.9f, -1.1f);

    private const int Onlookers = 8;

    public override string Thing => "b_mysteryStatue";

    public override MapObject? Give(Map map)
    {
        State.Player.IsStatueInClouds = false;
        map.Get<SpecialCitizensController>()!.Citizens.SwitchCreature(true);
        return StageIn(map);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        MapObject? statue = StageIn(map);
        if (statue == null)
            yield break;
        map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin + Zoom, statue.Cell.Position + statue.Middle + Over, FlightTime);
        yield return Wait.Seconds(FlightTime);
        Sound.Play("building_goddessMain_select");
        Sound.Play("CreateSun");
        statue.Object.Get<CrystalStatue>()!.RemoveClouds();
        Crowd.Gather(map, statue.Cell.Position + Before, Onlookers, MinionDirection.North);
        yield return Wait.Seconds(CloudsTime);
    }
}
