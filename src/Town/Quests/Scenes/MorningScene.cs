using Quarrowfall.Town.Land.Ambience;

namespace Game.Cutscenes;

/// <summary>The night ends. The last star is the morning star, and by its light the hill that snores opens her eyes.</summary>
internal sealed class MorningScene : StoryScene
{
    private const float FlightTime = 1;

    /// <summary>So much of the sky is seen over her.</summary>
    private const float Zoom = 3.6f;
    private static readonly Vector2 Over = new(0, 1.6f);
    private const int Awake = 2;

    public override string Thing => "b_dragonHill";

    public override MapObject? Give(Map map)
    {
        MapObject? hill = StageIn(map);
        return hill == null ? null : map.BuildReward(Thing, hill.Cell, Awake);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        MapObject? hill = StageIn(map);
        if (hill != null)
            map.mapPanZoom.ZoomTo(Zoom, hill.Cell.Position + hill.Middle + Over, FlightTime);
        yield return Wait.Seconds(map.Object.GetInChildren<Night>()!.Break());
        gift.Give();
    }
}
