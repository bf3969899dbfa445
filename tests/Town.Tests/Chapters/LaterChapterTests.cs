using Game;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Chapters;

/// <summary>From the second chapter on quests give more than houses: finds for the album, decorations, and a district from the darkness.</summary>
public sealed class LaterChapterTests : PlayedGame
{
    private const string Cottage = "b_cottage";

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private static MapObjectsController Things => Map.Instance!.MapObjectsController;

    /// <summary>The next start finds the chapters before this one behind the player.</summary>
    private static void GoTo(int chapter)
    {
        State.Player.UsedQuests = new(Story.Config.Puzzles.Take(chapter).Select(static done => KeyValuePair.Create((object)done.ID, (object?)"1")));
        State.Player.Save(force: true);
    }

    /// <summary>The game dies after so many seconds, and then again and again at moments that drift through everything that happens. All chapters are played so in whole-story.play.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(10, 18)]
    public void EveryRewardComesOnceHoweverOftenTheGameDies(int number, double life)
    {
        Host.Run(4);
        GoTo(number);
        Start();
        Puzzle chapter = Story.Config.Puzzles[number];
        double lived = 0;
        for (int half = 0; half < 3000 && !Story.IsPuzzleComplete(chapter.ID); half++)
        {
            StoryPlayer.PlayOn(Host);
            if (life == 0 || (lived += 0.5) < life)
                continue;
            life += 1.5;
            lived = 0;
            Start();
        }
        Assert.True(Story.IsPuzzleComplete(chapter.ID), $"The story hangs in {Story.Phase}, with {Story.CurrentQuest}.");

        // A scroll that nobody takes comes by itself.
        Host.Run(15);
        PuzzleQuestRewardDescription[] rewards = [.. chapter.Quests.Select(static quest => quest.Reward)];
        Assert.Equal(rewards.Select(static reward => reward.CollectionItemId).Where(static id => id != "").Order(),
            new GameCollectionsManager(State.Player).CurrentCollectionSingleItems.SelectMany(static item => Enumerable.Repeat(item.Id, item.Count)).Order());
        Assert.Equal(Story.Config.Puzzles.Take(number + 1).SelectMany(static done => done.Quests).Max(static quest => quest.Reward.Location), State.Player.LastOpenLocationId);
        Assert.Equal(rewards.Sum(static reward => reward.BuildingInfo.Count), State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift).Values.Sum());

        // What an earlier chapter has built isn't there.
        foreach (IGrouping<string, BuildingDescription> building in rewards.Where(static reward => reward.Type == PuzzleQuestRewardDescription.RewardType.Building)
            .Select(static reward => reward.BuildingInfo).Append(chapter.Reward.BuildingInfo).Where(static building => building.Id is not ("" or Cottage)).GroupBy(static building => building.Id)
            .Where(static levels => levels.Any(static reward => !reward.IsUpgrade)))
            Assert.Equal((building.Max(static reward => reward.Level), 1 + building.Sum(static reward => reward.Row.Count)), (Map.Instance!.HighestLevelOf(building.Key), Things.GetBuildingCount(building.Key)));
    }

    /// <summary>A quest restores the empty cottage. Where the player has done that himself, the town gets another one.</summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(2, 2, 1)]
    public void WhatThePlayerHasBuiltStaysAndTheRewardComesBesideIt(int level, int levelThen, int more)
    {
        Host.Run(4);
        Cell plot = new(33, 45);
        Map.Instance!.MapCellsController.GetObject(plot)!.SetActiveLevel(level);
        Map.Instance.Save();
        int cottages = CountCottages();
        GoTo(2);
        Start();
        for (int half = 0; half < 200 && Story.CurrentQuest is not { ID: "loc02q02" }; half++)
            StoryPlayer.PlayOn(Host);
        Assert.Equal((levelThen, cottages + more), (Map.Instance!.MapCellsController.GetObject(plot)!.CurrentLevel.level, CountCottages()));

        static int CountCottages() => Things.Objects.Count(static thing => thing.identifier == Cottage);
    }

    /// <summary>The town has everything when the hill has turned over, but nothing may disturb the first look of her who lies there.</summary>
    [Fact]
    public void WhatAQuietMomentPaysFliesAfterTheLastWord()
    {
        const string hill = "b_dragonHill";
        Host.Run(4);
        GoTo(6);
        Start();
        for (int half = 0; half < 1500 && Story is not { CurrentQuest.ID: "loc06q06", Phase: StoryPhase.RewardWaits }; half++)
            StoryPlayer.PlayOn(Host);
        int coins = State.Player.PremiumCurrency;
        for (int half = 0; half < 100 && Story.Phase == StoryPhase.RewardWaits; half++)
            StoryPlayer.PlayOn(Host);
        Assert.Equal((StoryPhase.Rewarded, coins + 30, 1), (Story.Phase, State.Player.PremiumCurrency, Map.Instance!.HighestLevelOf(hill)));

        // Until the last word, and a moment longer.
        int flying = 0, spoken = 0;
        for (int half = 0; half < 60 && (spoken == 0 || Stage.Current.IsSpeaking); half++)
        {
            StoryPlayer.PlayOn(Host);
            spoken += Stage.Current.IsSpeaking ? 1 : 0;
            flying += CountFlying();
        }
        Assert.Equal((0, true), (flying, spoken > 0));
        for (int half = 0; half < 8 && flying == 0; half++)
        {
            Host.Run(0.5);
            flying += CountFlying();
        }
        Assert.NotEqual(0, flying);

        static int CountFlying() => FlyingPrize.Sky.Children.Count(static flying => flying.Object.Name == "prize");
    }
}
