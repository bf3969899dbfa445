using Quarrowfall.Town.Land.Prestige;

namespace Quarrowfall.Town.Land.Prices;

/// <summary>How many more of a kind the town may have.</summary>
public static class CountLimit
{
    public const int Infinity = -1;

    /// <summary>What stands in the town or lies in the stock counts, whatever it looks like.</summary>
    public static int LeftOf(MapObject template)
    {
        int allowed = AllowedOf(template);
        if (allowed <= 0)
            return Infinity;
        IReadOnlyDictionary<string, int> stock = State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock);
        int had = template.possibleSkins.Append(template.identifier).Sum(id => Map.Instance!.GetBuildingCount(id) + stock.GetValueOrDefault(id));
        return Math.Max(allowed - had, 0);
    }

    /// <summary>What was won comes on top: in the story, by the town's ranks, in the rounds after the story, and from the album.</summary>
    private static int AllowedOf(MapObject template)
    {
        string id = template.identifier;
        int allowed = template.GetMaxCount();
        if (allowed <= 0)
            return 0;
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        string needed = template.FirstLevel.Cost.RequiredQuestId;
        if (needed != "" && story.Config.Quests.FirstOrDefault(quest => quest.ID == needed)?.Reward.BuildingInfo is { } reward && reward.Id == id)
            allowed += reward.Count * story.GetQuestCompleteTotalCount(needed);
        return allowed + PrestigeRanksManager.GetBuildingPrizeAmount(id) + new GameFinisherState(State.Player).GetRewardDecorCount(id)
            + new GameCollectionsManager(State.Player).GetBuildingPrizeAmount(id);
    }
}
