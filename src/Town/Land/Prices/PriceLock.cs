/*
 * Turns the first unmet condition of a cost into a translated text. ReasonOf checks in a fixed
 * order: quest, player level, prestige rank, missing building, then not for sale, so a player who
 * lacks several hears only of the first. Purchase.Refuse shows the result.
 */
namespace Quarrowfall.Town.Land.Prices;

/// <summary>Says what keeps the player from having something, beside the money.</summary>
public static class PriceLock
{
    private const string Levels = "alert_decoration_required_levels_";

    /// <param name="isShort">For the small cards of the shop.</param>
    /// <returns>Null when nothing keeps him.</returns>
    public static string? ReasonOf(Cost cost, bool isShort = false) =>
        !cost.QuestsPassed ? LevelsOf(cost.RequiredQuestId, isShort)
        : !cost.EnoughLevel ? Say("map_level_required", cost.RequiredUserLevel)
        : !cost.EnoughPrestige ? Say("decorations_item_locked_by_prestige_rank", CountText.Roman(cost.RequiredPrestigeRank))
        : cost.MissingBuilding is { } missing ? Say("alert_building_required", Localization.Translate($"obj_{missing.Building}_name"), missing.Level)
        : cost.DisableCost ? Localization.Translate("alert_not_for_sale")
        : null;

    /// <summary>The levels of a quest or a chapter, by the numbers that the player knows.</summary>
    private static string LevelsOf(string questId, bool isShort)
    {
        if (GameFinisherController.IsQuestFinisher(questId))
            return Localization.Translate("decorations_item_locked_by_finisher");
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        // The id is looked up among the quests first, and among the chapters only when no quest
        // has it; a chapter gives the levels of its quests in a row. An id unknown to both leaves
        // the list empty.
        List<QuestLevel> levels = [.. story.Config.Quests.FirstOrDefault(quest => quest.ID == questId)?.Levels ?? story.Config.GetPuzzleById(questId)?.Quests.SelectMany(static quest => quest.Levels) ?? []];
        if (levels.Count == 0)
        {
            IEnumerable<string> wanting = from thing in MapObjectsController.AvailableObjects where thing.Levels.Any(level => level.Cost.RequiredQuestId == questId) select thing.identifier;
            Log.Error($"Decoration {string.Join(", ", wanting)} wanted quest {questId} to be completed, but it's not presented in config (yet).");
            return Localization.Translate($"{Levels}to_appear_soon");
        }
        int first = story.GetLevelNumber(levels[0].ID), last = story.GetLevelNumber(levels[^1].ID);
        // Levels 12 to 15 choose a term with "multiple", a lone level 12 one with "single". Both
        // numbers are passed either way, since string.Format ignores arguments that the text
        // doesn't use.
        return Say($"{Levels}{(first == last ? "single" : "multiple")}{(isShort ? "_short" : "")}", first, last);
    }

    private static string Say(string term, params object[] places) => string.Format(Localization.Translate(term), places);
}
