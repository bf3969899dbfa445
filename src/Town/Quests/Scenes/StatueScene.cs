using Citizens;
using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Game.Cutscenes;

/// <summary>Nobody knows more of the great statue than its feet. Its clouds go, and it has a face; in fact it has two.</summary>
internal sealed class StatueScene : StoryScene
{
    /// <summary>What is seen from top to bottom when everybody looks at the feet, at the whole statue, and at the faces when somebody speaks of them.</summary>
    private const float NearFeet = 2, Whole = 4.9f, NearFaces = 2.9f;

    /// <summary>The middle of each, from the statue's foot. The faces are over the words.</summary>
    private static readonly Vector2 Feet = new(0, 0.35f), Middle = new(0, 1.5f), UnderFaces = new(0, 1.95f);

    /// <summary>Seconds of the ways there, and those for a look at each.</summary>
    private const float ToFeet = 1.4f, LookAtFeet = 0.8f, ToWhole = 2.6f, LookAtWhole = 1.2f, ToFaces = 2, Silence = 0.6f;

    private const int Onlookers = 8;

    /// <summary>They leave room to see it. Beside it stand the one whom it is about, and the one whose grandfather was only good at feet.</summary>
    private static readonly Vector2 Before = new(0.9f, -1.1f), AtItsLeft = new(-1.5f, 0.2f), AtItsRight = new(1.4f, 0.3f);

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
        Vector2 foot = statue.Cell.Position + statue.Middle;
        Crowd.Gather(map, statue.Cell.Position + Before, Onlookers, MinionDirection.North);
        Crowd.Bring(map, CitizenName.Councillor, foot + AtItsLeft, MinionDirection.NorthEast);
        Crowd.Bring(map, CitizenName.Sculptor, foot + AtItsRight, MinionDirection.NorthWest);
        map.mapPanZoom.CloseUp(NearFeet, foot + Feet, ToFeet);
        yield return Wait.Seconds(ToFeet + LookAtFeet);
        Sound.Play("building_goddessMain_select");
        Sound.Play("CreateSun");
        statue.Object.Get<CrystalStatue>()!.RemoveClouds();
        map.mapPanZoom.CloseUp(Whole, foot + Middle, ToWhole);
        yield return Wait.Seconds(ToWhole + LookAtWhole);
        gift.Give();
        map.mapPanZoom.CloseUp(NearFaces, foot + UnderFaces, ToFaces);
        yield return Wait.Seconds(ToFaces + Silence);
    }
}
