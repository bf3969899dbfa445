using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Ground;

namespace Game.Cutscenes;

/// <summary>The darkness is pulled off a district like a curtain.</summary>
internal static class OpenLocationScene
{
    public static void Play(Map map, byte locationId, Action callback)
    {
        Sound.Play("night_rises");
        map.LocationsManager.OpenLocation(locationId);
        Tween.Delay(Darkness.OpeningTime, static () => Sound.Play("salute_new")).Target(map).Start();
        callback();
    }
}
