namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Fog drifts over it as soon as its district lies in the light.</summary>
public sealed class Swamp : Component, IMapObjectPart
{
    [Setting] private ParticleSystem[] fogs = [];

    /// <summary>When the town opens the fog is there already; later it rises.</summary>
    void IMapObjectPart.OnDark(MapObject mapObject, bool isDark)
    {
        foreach (ParticleSystem fog in fogs)
        {
            fog.Prewarm = !mapObject.Map.IsSeen;
            if (isDark)
                fog.Stop();
            else
                fog.Play();
        }
    }
}
