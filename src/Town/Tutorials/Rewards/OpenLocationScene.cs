using Quarrowfall.Town.Land;

namespace Game.Cutscenes;

/// <summary>A district comes out of the darkness.</summary>
internal static class OpenLocationScene
{
    public static void Play(Map map, byte locationId, Action callback)
    {
        Sound.Play("salute_new");
        map.LocationsManager.OpenLocation(locationId);
        callback();
    }
}
