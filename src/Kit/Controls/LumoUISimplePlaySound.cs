namespace Quarrowfall.Kit.Controls;

/// <summary>Does its click each time it appears: a sound that belongs to a window's coming.</summary>
public sealed class LumoUISimplePlaySound : LumoUISimpleBase
{
    protected override void OnEnabled() => StartEvents();
}
