namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Parts of the town's screen that lessons and rewards lead to, by their names in its template.</summary>
public static class HudPart
{
    public const string Play = "play", Picture = "puzzle", Shop = "shop", Boards = "leaderboards", TownName = "town_name", Stars = "stars", Prestige = "prestige", ToStock = "to_stock";

    /// <summary>What the player shall see grow, without the other amounts: his coins and the town's prestige.</summary>
    public const string Counters = "counters";

    /// <summary>All amounts.</summary>
    public const string AllCounters = "all_counters";

    /// <summary>The first thing that the selected one can become.</summary>
    public const string FirstForm = "form";
}
