namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Houses and trees turn half transparent while they would hide what the player has in the hand.</summary>
internal sealed class GlassHouses(MapObject carried)
{
    private const string Tag = "glass";
    private const float Glass = 0.4f, FadeTime = 0.2f;

    private HashSet<MapObject> transparent = [];

    /// <summary>The carried thing would stand there.</summary>
    public void LookAt(Cell cell)
    {
        if (carried.IsFlat)
            return;
        HashSet<MapObject> hiding = [.. carried.Map.Sight.WhatHides(carried, cell)];
        foreach (MapObject thing in hiding.Except(transparent))
            Fade(thing, Glass);
        foreach (MapObject thing in transparent.Except(hiding))
            Fade(thing, 1);
        transparent = hiding;
    }

    public void Clear()
    {
        foreach (MapObject thing in transparent)
            Fade(thing, 1);
        transparent = [];
    }

    private static void Fade(MapObject thing, float alpha)
    {
        if (thing == null)
            return;
        Tween.Stop(thing, Tag);
        float before = thing.CurrentLevel.Picture.Alpha;
        Tween.Value(FadeTime).Target(thing).Tags(Tag).OnUpdate(progress => thing.SetAlpha(float.Lerp(before, alpha, progress))).Start();
    }
}
