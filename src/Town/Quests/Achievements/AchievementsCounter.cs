namespace Quests;

/// <summary>Stands on the town's root and counts what the player does there.</summary>
public sealed class AchievementsCounter : Component
{
    [Setting] private Map map = null!;

    protected override void OnCreated() => map.DeedDone += Count;

    protected override void OnDestroyed() => map.DeedDone -= Count;

    private static void Count(TownDeed deed, MapObject thing)
    {
        string? counter = deed switch
        {
            TownDeed.Built => GameAchievementManager.Built,
            TownDeed.Upgraded => GameAchievementManager.BuildingsUpgraded,
            TownDeed.Decorated => GameAchievementManager.Decor,
            _ => null,
        };
        if (counter is not null)
            new GameAchievementManager(State.Player).AddValue(counter);
    }
}
