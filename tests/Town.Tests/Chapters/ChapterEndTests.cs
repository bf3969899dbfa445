using Game;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quests;

namespace Quarrowfall.Town.Tests.Chapters;

/// <summary>The last quest brings the last piece of the chapter's picture, and what it shows is dug up.</summary>
public sealed class ChapterEndTests : PlayedGame
{
    private const int PaidWithBuilding = 7;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private void GoToTheLastQuest()
    {
        // The building may bring coins of its own.
        string story = Resources.Load<string>("configs/default_quests")!, building = "\"reward\": {";
        Download("default_quests", story.Insert(story.IndexOf(building, StringComparison.Ordinal) + building.Length, $"\"premiumCoinsCount\": {PaidWithBuilding},"));
        GameQuestsConfig.ForceClearQuestCache();
        StoryPlayer.FinishQuests(Story.Config.Puzzles[0].Quests.Count - 1);
        Start();

        // One of those quests has restored what the chest will raise.
        Host.Run(4);
        Map.Instance!.MapObjectsController.FindExistingObject(Story.Config.Puzzles[0].Reward.BuildingInfo.Id)!.SetActiveLevel(1);
        State.Player.Save(force: true);
    }

    /// <summary>The game dies after so many seconds, and then again and again, a little later each time.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(10.5)]
    public void TheChestIsPaidOnceHoweverOftenTheGameDies(double life)
    {
        Host.Run(4);
        GoToTheLastQuest();
        (int coins, int hammers) = (State.Player.PremiumCurrency, State.Player.BombBonusCount);
        double lived = 0;
        for (int half = 0; half < 600 && !Story.IsPuzzleComplete(Story.Config.Puzzles[0].ID); half++)
        {
            StoryPlayer.PlayOn(Host);
            if (life == 0 || (lived += 0.5) < life)
                continue;
            life += 1;
            lived = 0;
            Start();
        }
        PuzzleRewardDescription reward = Story.Config.Puzzles[0].Reward;
        Assert.True(Story.IsPuzzleComplete(Story.Config.Puzzles[0].ID), $"The story hangs in {Story.Phase}, with {Story.CurrentQuest}.");
        int ofQuest = Story.Config.Puzzles[0].Quests[^1].Reward.BuildingInfo.PremiumCoinsCount;
        Assert.Equal((coins + ofQuest + PaidWithBuilding + reward.PremiumCurrency.Count, hammers + reward.InMatchBonus.Count), (State.Player.PremiumCurrency, State.Player.BombBonusCount));
        Assert.Equal(reward.BuildingInfo.Level, Map.Instance!.HighestLevelOf(reward.BuildingInfo.Id));
    }
}
