using Game;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>The second chapter gives more than houses: finds for the album, decorations, and a district from the darkness.</summary>
public sealed class SecondChapterTests : PlayedGame
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>The game dies after so many seconds, and then again and again at moments that drift through everything that happens.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(9)]
    [InlineData(12.5)]
    public void EveryRewardComesOnceHoweverOftenTheGameDies(double life)
    {
        Host.Run(4);
        State.Player.UsedQuests = new() { [Story.Config.Puzzles[0].ID] = "1" };
        State.Player.Save(force: true);
        Start();
        double lived = 0;
        for (int half = 0; half < 3000 && !Story.IsPuzzleComplete(Story.Config.Puzzles[1].ID); half++)
        {
            StoryPlayer.PlayOn(Host);
            if (life == 0 || (lived += 0.5) < life)
                continue;
            life += 1.5;
            lived = 0;
            Start();
        }
        Assert.True(Story.IsPuzzleComplete(Story.Config.Puzzles[1].ID), $"The story hangs in {Story.CurrentState}, with {Story.CurrentQuest}.");

        // A scroll that nobody takes comes by itself.
        Host.Run(15);
        PuzzleQuestRewardDescription[] rewards = [.. Story.Config.Puzzles[1].Quests.Select(static quest => quest.Reward)];
        Assert.Equal(rewards.Select(static reward => reward.CollectionItemId).Where(static id => id != "").Order(),
            new GameCollectionsManager(State.Player).CurrentCollectionSingleItems.SelectMany(static item => Enumerable.Repeat(item.Id, item.Count)).Order());
        Assert.Equal(rewards.Max(static reward => reward.Location), State.Player.LastOpenLocationId);
        Assert.Equal(rewards.Sum(static reward => reward.BuildingInfo.Count), State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift).Values.Sum());
        foreach (BuildingDescription building in rewards.Where(static reward => reward.Type == PuzzleQuestRewardDescription.RewardType.Building).Select(static reward => reward.BuildingInfo))
            Assert.Equal(building.Level, Map.Instance!.HighestLevelOf(building.Id));
    }

    /// <summary>Nothing in the album may be there only to be missed.</summary>
    [Fact]
    public void TheStoryBringsAllThatTheAlbumHolds() => Assert.Equal(GameCollectionsConfig.Instance.SingleItems.Select(static item => item.Id).Order(),
        Story.Config.Quests.Select(static quest => quest.Reward.CollectionItemId).Where(static id => id != "").Order());
}
