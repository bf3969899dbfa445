using Citizens;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Buildings;
using Quarrowfall.Town.Land.Effects;

namespace Game.Cutscenes;

/// <summary>The night ends. The last star is the morning star, and by its light the hill that snores raises her head and opens her eyes.</summary>
internal sealed class MorningScene : StoryScene
{
    private const float FlightTime = 1;

    /// <summary>So much of the sky is seen over her.</summary>
    private const float Zoom = 3.6f;
    private static readonly Vector2 Over = new(0, 1.6f);
    private const int Awake = 2;

    /// <summary>Seconds of the way to her face, and those in which nobody says a word.</summary>
    private const float ApproachTime = 2, Silence = 1.4f;

    /// <summary>There her grandson waits for her, and on the other side the one who knows what a morning is.</summary>
    private static readonly Vector2 AtHerPaw = new(-1.2f, 0.4f), BesideHer = new(1.6f, 0.5f);

    public override string Thing => "b_dragonHill";

    public override MapObject? Give(Map map)
    {
        MapObject? hill = StageIn(map);
        return hill == null ? null : map.BuildReward(Thing, hill.Cell, Awake, isQuiet: true);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        MapObject? hill = StageIn(map);
        if (hill == null)
            yield break;
        DragonHill grandmother = hill.Object.Get<DragonHill>()!;
        map.mapPanZoom.ZoomTo(Zoom, hill.Cell.Position + hill.Middle + Over, FlightTime);
        yield return Wait.Seconds(map.Object.GetInChildren<Night>()!.Break());
        grandmother.HoldBreath();
        Crowd.Bring(map, CitizenName.Vururezo, hill.Cell.Position + AtHerPaw, MinionDirection.NorthEast);
        Crowd.Bring(map, CitizenName.Astrologer, hill.Cell.Position + BesideHer, MinionDirection.NorthWest);
        FirstEyeScene.LookAtFace(map, grandmother, ApproachTime);
        yield return Wait.Seconds(ApproachTime);
        Afterimage asleep = hill.LeavePicture();
        gift.Give();
        FirstEyeScene.LookAtFace(map, grandmother, DragonHill.RisingTime);
        yield return Wait.For(grandmother.RaiseHead(asleep));
        yield return grandmother.OpenEyes();
        yield return Wait.Seconds(Silence);
    }
}
