using Citizens;
using Quarrowfall.Town.Land.Buildings;
using Quarrowfall.Town.Land.Effects;

namespace Game.Cutscenes;

/// <summary>The bushes come off a hill. It turns over, and opens one eye, half: it is somebody's grandmother.</summary>
internal static class FirstEyeScene
{
    /// <summary>Half the height of what is seen before the camera goes near, and the seconds of both flights.</summary>
    private const float Zoom = 2.4f, FlightTime = 1.6f;

    private const float FadeTime = 0.6f;

    /// <summary>Where her grandson stands, who has had a feeling, and whoever has followed the warm stones; from the middle of her face.</summary>
    private static readonly Vector2 BeforeEye = new(-1, -0.2f), BesideSock = new(1.25f, -0.45f);

    /// <summary>Seconds in which nobody says a word.</summary>
    private const float Silence = 1.2f;

    /// <summary>What is seen from top to bottom when her face fills the picture, and where the middle of that lies: over what will be said.</summary>
    private const float FaceHeight = 2.25f;
    private static readonly Vector2 BesideFace = new(0.15f, -0.28f);

    public static IEnumerator<Wait> Play(Map map, BuildingSite site, Gift gift)
    {
        MapObject hill = site.Old!;
        DragonHill grandmother = hill.Object.Get<DragonHill>()!;
        Crowd.Bring(map, CitizenName.Vururezo, grandmother.Face + BeforeEye, MinionDirection.East);
        Crowd.Bring(map, CitizenName.MarketManager, grandmother.Face + BesideSock, MinionDirection.West);
        map.mapPanZoom.ZoomTo(Zoom, hill.Cell.Position + hill.Middle, FlightTime);
        yield return Wait.Seconds(FlightTime);
        foreach (MapObject thing in site.Leaving)
            thing.Fade(1, 0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        Afterimage bushes = hill.LeavePicture();
        gift.Give();
        LookAtFace(map, grandmother, FlightTime);
        yield return Wait.For(grandmother.TurnOver(bushes));
        yield return Wait.For(grandmother.OpenOneEye());
        yield return Wait.Seconds(Silence);
    }

    public static void LookAtFace(Map map, DragonHill grandmother, float time) => map.mapPanZoom.CloseUp(FaceHeight, grandmother.Face + BesideFace, time);
}
