using Game;
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Rewards;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>What the player does when the story is over.</summary>
public sealed class FinisherTests : PlayedGame
{
    public FinisherTests() => StartAfterStory();

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static GameFinisherController Finisher => Story.Finisher;

    private void Return(string level, bool isWon)
    {
        Match3ResultAdapter.ClearData();
        Match3ResultAdapter.SendLevelResult(new(level, isWon ? 1 : 0, 5, 0), QuestType.Finisher, isWon ? 0 : 1, "");
        Match3ResultAdapter.ExitFromMatch();
        Host.Run(2);
    }

    [Fact]
    public void ALostLevelCostsTheRound()
    {
        string[] levels = [.. Finisher.Current.Levels];
        Return(levels[0], isWon: true);
        Assert.True(DialogsManager.IsWindowActive(FinisherWindowLGUI.WindowName));
        Assert.Equal([true, false, false, false], levels.Select(Finisher.IsWon));
        Return(levels[1], isWon: false);
        Assert.DoesNotContain(levels, Finisher.IsWon);
    }

    /// <summary>The game may die right after the chest was taken, before the decoration stands.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonRoundPaysOnceAndTheNextBegins(bool dies)
    {
        GameFinisherModel round = Finisher.Current;
        foreach (string level in round.Levels)
            Return(level, isWon: true);
        int coins = State.Player.PremiumCurrency, decorations = Map.Instance!.MapObjectsController.GetBuildingCount(round.DecorationId);
        DialogsManager.GetWindowReference<FinisherWindowLGUI>(FinisherWindowLGUI.WindowName)!.OnTakeClick();
        Host.Run(4);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(1.4);
        if (dies)
            StartInTown();
        Host.Run(4);
        Assert.Equal(coins + round.CoinsCount, State.Player.PremiumCurrency);
        Assert.Equal(decorations + 1, Map.Instance!.MapObjectsController.GetBuildingCount(round.DecorationId));
        Assert.Equal(GameFinisherConfig.Instance.Finishers[1], Finisher.Current);
        Assert.DoesNotContain(Finisher.Current.Levels, Finisher.IsWon);
    }
}
