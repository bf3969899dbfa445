using System.Text;
using Game;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>What the player does when the story is over.</summary>
public sealed class FinisherTests : PlayedGame
{
    public FinisherTests() => StartAfterStory();

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static GameFinisherController Finisher => Story.Finisher;

    private void LetStoryWait()
    {
        Finisher.IsStarted = true;
        State.Player.UsedQuests = new() { ["loc00"] = "1", ["loc01"] = "1" };
        State.Player.Save(force: true);
        StartInTown();
    }

    private void Return(string level, bool isWon)
    {
        OpenTown.CloseWindows(Host);
        Match3ResultAdapter.ClearData();
        Match3ResultAdapter.SendLevelResult(new(level, isWon ? 1 : 0, 5, 0), QuestType.Finisher, isWon ? 0 : 1, "");
        Match3ResultAdapter.ExitFromMatch();
        Host.Run(2);
    }

    /// <summary>The scroll comes by itself; what it brings waits for the player.</summary>
    private void TakePrize()
    {
        FinisherRewardWindow prize = DialogsManager.GetWindowReference<FinisherRewardWindow>("FinisherRewardWindow")!;
        for (int half = 0; half < 20 && !prize.Object.FindDeep("take")!.IsActiveInScene; half++)
            Host.Run(0.5);
        prize.OnGetRewardClick();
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

    /// <summary>A download or the server brings another chapter, of which the kept copy of the story knows nothing. It begins when the player wants it.</summary>
    [Fact]
    public void TheStoryGoesOnWhenThePlayerLeavesTheRounds()
    {
        string last = Story.Config.Puzzles[^1].ID;
        Finisher.IsStarted = true;
        Table finished = State.Player.UsedQuests;
        finished.Remove(last);
        State.Player.UsedQuests = finished;
        State.Player.Save(force: true);
        string copy = Path.Combine(Folder.Path, "default_quests.json");
        Table story = (Table)JsonHelper.Parse(SealedText.Read(copy)!)!;
        story["quest"] = story.List("quest").Where(chapter => ((Table)chapter!).Text("id") != last).ToList();
        SealedText.Write(copy, Encoding.UTF8.GetBytes(JsonHelper.Write(story)));
        StartInTown();
        Host.Run(1);
        Assert.Null(Story.CurrentPuzzle);

        Host.World.Find("play")!.Get<Button>()!.Press();
        Host.Run(2);
        if (Stage.Current.IsSpeaking)
            CutSceneManager.Instance.ForceStopDialog();
        Host.Run(2);
        Assert.True(MessageBox.Visible);
        Host.World.Find("MessageBoxWindow")!.GetAllInChildren<Button>(false).First(static button => button.Object.Name == "middle").Press();
        Host.Run(3);
        Assert.Equal((last, false), (Story.CurrentPuzzle?.ID, Finisher.IsStarted));
    }

    /// <summary>He hears no wishes of people whom he hasn't met.</summary>
    [Fact]
    public void WhoLetsTheStoryWaitPlaysTheFirstRoundsAgain()
    {
        new GameFinisherState(State.Player).Begin("fin03");
        LetStoryWait();
        Finisher.CompleteLevels();
        Finisher.TakeReward();
        TakePrize();
        Assert.Equal("fin01", Finisher.Current.FinisherId);
    }

    /// <summary>The version before went on to the fourth round. Whoever has begun that ends it.</summary>
    [Theory]
    [InlineData(false, "fin01")]
    [InlineData(true, "fin04")]
    public void WhoLetsTheStoryWaitIsSparedAWishThatAnEarlierVersionHadChosen(bool hasHeardIt, string round)
    {
        GameFinisherState state = new(State.Player);
        state.Begin("fin04");
        if (hasHeardIt)
            state.AddFinishDialog("fin04");
        LetStoryWait();
        Finisher.StartFinisher();
        Assert.Equal((round, round), (Finisher.Current.FinisherId, new GameFinisherState(State.Player).CurrentPlayFinisherId));
    }

    /// <summary>All its levels were won ahead, and it waits until the player has seen something arrive. He may play a round meanwhile.</summary>
    [Fact]
    public void TheChapterThatIsPlayedIsntOfferedAsANewOne()
    {
        Puzzle last = Story.Config.Puzzles[^1];
        Table chapter = new() { ["__puzzle"] = last.ID, [last.Quests[0].ID] = "1" }, story = State.Player.UsedQuests;
        foreach (QuestLevel level in last.Quests.SelectMany(static quest => quest.Levels))
            chapter[level.ID] = "1";
        story.Remove(last.ID);
        story["__current"] = chapter;
        State.Player.UsedQuests = story;
        State.Player.Save(force: true);
        Start();
        while (!Stage.Current.IsOpen)
            Host.Step();
        Stage.Current.Expect(HudPart.Play, 10);
        Host.Run(2);
        Assert.Equal((StoryPhase.Offered, last.Quests[1].ID), (Story.Phase, Story.CurrentQuest?.ID));

        LguiHud.Current!.PlayQuests();
        for (int half = 0; half < 20 && !DialogsManager.IsWindowActive(FinisherWindowLGUI.WindowName); half++)
        {
            Host.Run(0.5);
            if (Stage.Current.IsSpeaking)
                CutSceneManager.Instance.ForceStopDialog();
        }
        Host.Run(2);
        Assert.Equal((true, false), (DialogsManager.IsWindowActive(FinisherWindowLGUI.WindowName), MessageBox.Visible));
    }

    /// <summary>The game may die right after the chest was taken, before the decoration stands.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonRoundPaysOnceAndTheNextBegins(bool dies)
    {
        GameFinisherModel round = Finisher.Current;
        foreach (string level in round.Levels.SkipLast(1))
            Return(level, isWon: true);
        int coins = State.Player.PremiumCurrency, decorations = Map.Instance!.MapObjectsController.GetBuildingCount(round.Reward.DecorationId);
        DialogsManager.GetWindowFSMLumoUI(FinisherWindowLGUI.WindowName).Hide();
        Host.Run(1);
        Return(round.Levels[^1], isWon: true);
        TakePrize();
        Host.Run(0.4);
        if (dies)
            StartInTown();
        Host.Run(4);
        Assert.Equal(coins + round.Reward.CoinsCount, State.Player.PremiumCurrency);
        Assert.Equal(decorations + 1, Map.Instance!.MapObjectsController.GetBuildingCount(round.Reward.DecorationId));
        Assert.Equal(GameFinisherConfig.Instance.Finishers[1], Finisher.Current);
        Assert.DoesNotContain(Finisher.Current.Levels, Finisher.IsWon);
    }

    /// <summary>
    /// Houses are built, then rise as they were shown, and then each round has another decoration, which the player finds among his gifts.
    /// Whoever lets the story wait plays few rounds, but they don't always bring the same.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryRoundGivesTheTownSomething(bool isStoryWaiting)
    {
        if (isStoryWaiting)
            LetStoryWait();
        Map town = Map.Instance!;
        GameFinisherReward[] rewards = [.. GameFinisherConfig.Instance.Finishers.Select(static round => round.Reward)];
        HashSet<string> decorations = [.. rewards.SelectMany(static reward => reward.LaterDecorationIds)], won = [];
        for (int round = 0; !won.IsSupersetOf(decorations); round++)
        {
            GameFinisherModel played = Finisher.Current;
            BuildingDescription promised = GameFinisherController.PrizeOf(played)!;
            string prize = promised.Id;
            Sprite? shown = promised.Picture;
            (int count, int gifts, int level, int prestige) = (town.MapObjectsController.GetBuildingCount(prize), GiftsOf(prize), town.HighestLevelOf(prize), State.Player.Prestige);
            foreach (string name in played.Levels)
                new GameFinisherState(State.Player).AddCompleteLevel(name);
            Finisher.TakeReward();
            TakePrize();
            Host.Run(9);
            if (Stage.Current.IsSpeaking)
                CutSceneManager.Instance.ForceStopDialog();
            Host.Run(1);
            Assert.NotEqual(played, Finisher.Current);
            if (promised.DropScroll)
            {
                town.Prizes.FindPrizeOnMap("scrollreward")?.Collect();
                Assert.True(won.Add(prize), $"Round {round}: another {prize}.");
                Assert.Equal((count, gifts + 1), (town.MapObjectsController.GetBuildingCount(prize), GiftsOf(prize)));
                continue;
            }
            Assert.True(town.MapObjectsController.GetBuildingCount(prize) > count || town.HighestLevelOf(prize) > level, $"Round {round}: no {prize}.");
            Assert.Equal(town.MapObjectsController.FindExistingObject(prize)!.PortraitAt(default, town.HighestLevelOf(prize)), shown);
            Assert.True(State.Player.Prestige > prestige);
        }
        Assert.Equal(2, new GameFinisherState(State.Player).GetRewardDecorCount("b_masterHouse_ruby"));

        static int GiftsOf(string decoration) => State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift).GetValueOrDefault(decoration);
    }

    /// <summary>Saves of the first version hold plain names.</summary>
    [Fact]
    public void ARoundThatWasBegunBeforeGoesOn()
    {
        GameFinisherModel round = Finisher.Current;
        State.Player.Set("user_complete_finisher_levels", new List<object?> { round.Levels[0] });
        State.Player.Set("user_finish_finisher_dialog", round.FinisherId);
        GameFinisherState state = new(State.Player);
        state.AddCompleteLevel(round.Levels[1]);
        Assert.Equal([true, true, false, false], round.Levels.Select(state.IsCompleteLevel));
        Assert.True(state.IsCompleteDialog(round.FinisherId));
    }
}
