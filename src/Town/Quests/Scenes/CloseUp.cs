using Quarrowfall.Town.Land.Buildings;

namespace Game.Cutscenes;

/// <summary>Grandmother's face fills the picture, over what will be said.</summary>
internal static class CloseUp
{
    /// <summary>What is seen from top to bottom, and where the middle of that lies.</summary>
    private const float Height = 2.25f;
    private static readonly Vector2 Beside = new(0.15f, -0.28f);

    public static void Of(Map map, DragonHill grandmother, float time) => map.mapPanZoom.CloseUp(Height, grandmother.Face + Beside, time);
}
