using System.Globalization;
using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Stages;
using Quests;

namespace Quarrowfall.Play;

/// <summary>Plays the story from wherever the player is, without its boards: those are won at once.</summary>
internal static class StoryCommands
{
    /// <summary>Seconds of game time in which the story has to come to another level, quest or chapter.</summary>
    private const double Patience = 400;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>
    /// Until a quest can be played, or to the end: story loc03q05, story end. With a number behind it the game dies after so many seconds,
    /// again and again, at moments that drift through all that happens.
    /// </summary>
    public static string Play(Session session, string[] words)
    {
        double life = words.Length > 1 ? double.Parse(words[1], CultureInfo.InvariantCulture) : double.PositiveInfinity, lived = 0, quiet = 0, taken = 0;
        int deaths = 0;
        string place = "";
        while (!IsThere(words[0]))
        {
            session.Run(StoryPlayer.Pause);
            StoryPlayer.GoOn();
            taken += StoryPlayer.Pause;
            (quiet, place) = Witness.Place is not "" and var now && now != place ? (0, now) : (quiet + StoryPlayer.Pause, place);
            if (quiet > Patience)
                throw new PlayException($"the story stands still at {place}, after {deaths} deaths");
            if ((lived += StoryPlayer.Pause) < life)
                continue;
            session.Restart();
            deaths++;
            lived = 0;
            life = life * 1.07 % 40 + 2;
        }
        return string.Create(CultureInfo.InvariantCulture, $"after {taken / 60:0} min and {deaths} deaths");
    }

    /// <summary>
    /// Fails unless town and album have all that the story has given until now, each building and find once: given, or given loc02q01 for what came from that quest on.
    /// The quests before may have given something else when the player won them, as in the oldest saves.
    /// None of it may lie in the player's stock either: he would look for it in vain where it came. But what he had of the same may have made way for it.
    /// </summary>
    public static string Check(Session session, string[] words)
    {
        _ = session.World;
        List<string> wrong = [];
        PuzzleQuest[] told = [.. Story.Config.Quests.SkipWhile(quest => words.Length > 0 && quest.ID != words[0])], done = [.. told.Where(static quest => Story.GetQuestCompleteTotalCount(quest.ID) > 0)];
        IEnumerable<BuildingDescription> buildings = done.Where(static quest => quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Building).Select(static quest => quest.Reward.BuildingInfo)
            .Concat(Story.Config.Puzzles.Where(chapter => Story.IsPuzzleComplete(chapter.ID) && chapter.Quests.Any(told.Contains)).Select(static chapter => chapter.Reward.BuildingInfo)).Where(static building => building.Id != "");
        foreach (IGrouping<string, BuildingDescription> building in buildings.GroupBy(static building => building.Id))
        {
            int level = building.Max(static reward => reward.Level), count = Map.Instance!.GetBuildingCount(building.Key), found = Map.Instance.HighestLevelOf(building.Key);
            int given = building.Where(static reward => !reward.IsUpgrade).Sum(static reward => 1 + reward.Row.Count);
            if (count < given && State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock).ContainsKey(building.Key))
                wrong.Add($"{building.Key} lies in the stock");
            else if (found < level || count == 0)
                wrong.Add($"{building.Key} of level {level} is {(count == 0 ? "missing" : $"of level {found}")}");
            else if (count > 1 && building.Key.StartsWith("b_", StringComparison.Ordinal) && building.Key != "b_cottage")
                wrong.Add($"there are {count} {building.Key}");
        }
        foreach (CollectionItemDescription find in new GameCollectionsManager(State.Player).CurrentCollectionSingleItems)
            if (done.Count(quest => quest.Reward.CollectionItemId == find.Id) is > 0 and var paid && find.Count != paid)
                wrong.Add($"the album holds {find.Id} {find.Count} times instead of {paid}");
        return wrong.Count == 0 ? $"{done.Length} quests, {State.Player.PremiumCurrency} coins, {State.Player.GameCurrency} dust, {State.Player.Prestige} prestige"
            : throw new PlayException(string.Join(", ", wrong));
    }

    private static bool IsThere(string quest) => quest == "end" ? Story.IsMainGameComplete : Story.Phase == StoryPhase.Played && Story.CurrentQuest?.ID == quest && Stage.Current.IsOpen;
}
