namespace Quarrowfall.Town.Land.Locations;

/// <summary>
/// Things in the darkness are drawn further back than they stand, so that the clouds cover them but nothing that is in the light. Yet none
/// goes behind what stands behind it: at the edge of the darkness trunks would stand on its treetop.
/// </summary>
internal static class DarkDepths
{
    /// <summary>How much further back something is drawn that has nothing behind it.</summary>
    private const float BehindClouds = 0.04f;

    /// <summary>How far it stays before what is behind it. In the light that may have a scaffold before it.</summary>
    private const float BeforeDark = 0.0002f, BeforeLit = 0.001f;

    /// <summary>So much of a picture's width and height counts: its corners are air.</summary>
    private const float Core = 0.7f;

    /// <summary>How much further back each dark thing is drawn than it stands.</summary>
    public static Dictionary<MapObject, float> Of(IEnumerable<MapObject> things, Predicate<MapObject> isDark)
    {
        Dictionary<MapObject, float> setbacks = [];
        List<(float Standing, float Drawn, Rect Core)> behind = [];
        foreach (MapObject thing in things.Where(static thing => !thing.IsFlat && !thing.newCreated).OrderByDescending(static thing => thing.LitDepthAt(thing.Cell)))
        {
            float standing = thing.LitDepthAt(thing.Cell), drawn = standing;
            Rect picture = thing.PictureAt(thing.Cell), core = Rect.Around(picture.Center, picture.Size * Core);
            bool isLit = !isDark(thing);
            if (!isLit)
            {
                drawn += BehindClouds;

                // Nothing is drawn before its place, so what stands further back than this is behind it anyway.
                for (int i = behind.Count - 1; i >= 0 && behind[i].Standing <= standing + BehindClouds + BeforeLit; i--)
                    if (behind[i].Standing > standing && behind[i].Core.Overlaps(core))
                        drawn = Math.Min(drawn, behind[i].Drawn);
                setbacks[thing] = drawn - standing;
            }
            behind.Add((standing, drawn - (isLit ? BeforeLit : BeforeDark), core));
        }
        return setbacks;
    }
}
