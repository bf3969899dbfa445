using System.Text;
using Game;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Settings;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>The story as the player meets it: in the town, with everything that is said there.</summary>
public sealed class StoryTests : PlayedGame
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>The game dies after so many seconds, and then again and again at moments that drift through everything that happens.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(9.5)]
    [InlineData(13)]
    public void QuestsAreWonAndRewardedOnceHoweverOftenTheGameDies(double life)
    {
        int dust = State.Player.GameCurrency;
        double lived = 0;
        for (int half = 0; half < 1200 && Story.CurrentQuest?.ID != "loc00q03"; half++)
        {
            StoryPlayer.PlayOn(Host);
            if (life == 0 || (lived += 0.5) < life)
                continue;
            life += 1.5;
            lived = 0;
            Start();
        }
        Assert.Equal("loc00q03", Story.CurrentQuest!.ID);
        Map town = Map.Instance!;
        Assert.Equal((1, 1, 0), (town.HighestLevelOf("b_playerHouse"), town.HighestLevelOf("b_bakery"), town.HighestLevelOf("b_tavern")));
        int levels = Story.Config.Quests.Take(2).Sum(static quest => quest.Levels.Count);
        Assert.Equal((dust + levels * StoryPlayer.DustOfLevel, 0), (State.Player.GameCurrency, State.Player.QuestStars));
        Assert.Equal(town.MapObjectsController.CountPrestige(), State.Player.Prestige);

        // The town has taken in what the boards have brought, and the next visit to them begins with nothing.
        Match3ResultAdapter.SendLevelResult(new("loc00q03_1", 0, 0, 0), QuestType.PlayLine, 0, "");
        Assert.Empty(Match3Result.Load()!.CompletedGames);
        Match3Result.Clear();

        // The stars that flew to those who gave the quests are forgotten: the next ones count from the first on.
        State.Player.QuestStars = 1;
        Host.Run(4);
        Assert.Equal("1", LguiHud.Current!.m_QuestStars.GetInChildren<Label>()!.Text);
        State.Player.QuestStars = 0;
        OpenTown.WaitFor(Host);
        Story.WinQuest();
        Host.Run(4);
        Assert.Equal((StoryPhase.RewardWaits, $"{Story.CurrentQuest.Levels.Count}"), (Story.Phase, LguiHud.Current.m_QuestStars.GetInChildren<Label>()!.Text));
    }

    /// <summary>The story was dealt out anew while the player was in the middle of a quest that once had more levels.</summary>
    [Fact]
    public void AQuestWhoseLevelsWereAllWonBeforeIsDone()
    {
        Host.Run(4);
        PuzzleQuest quest = Story.Config.Quests.First();
        Table current = new() { ["__puzzle"] = "loc00", ["__quest"] = quest.ID, ["__qstate"] = (int)QuestState.Started };
        foreach (QuestLevel level in quest.Levels)
            current[level.ID] = "1";
        State.Player.UsedQuests = new() { ["__state"] = (int)PuzzleState.Started, ["__current"] = current };
        State.Player.QuestStars = 0;
        State.Player.Save(force: true);
        StartInTown();
        Host.Run(2);
        Assert.Equal((quest.ID, StoryPhase.RewardWaits, quest.Levels.Count), (Story.CurrentQuest!.ID, Story.Phase, (int)State.Player.QuestStars));
    }

    /// <summary>One level of the quest was won before the story was dealt out anew, another one ahead of the next chapter.</summary>
    [Fact]
    public void NobodyIsLedToALevelThatHeHasWon()
    {
        Host.Run(4);
        string[] levels = [.. Story.Config.Levels.Select(static level => level.ID)];
        int next = Story.Config.Puzzles[0].Quests.Sum(static quest => quest.Levels.Count);
        State.Player.UsedQuests = new() { ["__current"] = new Table { ["__puzzle"] = "loc00", [levels[1]] = "1" }, ["__future"] = new Table { [levels[next]] = "1" } };
        Story.LoadUsed();
        Assert.Equal((levels[2], levels[next + 1], null), (After(levels[0]), After(levels[next - 1]), After(levels[^1])));

        static string? After(string level) => Story.GetNextLevel(new(level))?.LevelPath;
    }

    /// <summary>Where a save has no way on of its own: its quest is gone from the story, or the game ended with the chapter's comics.</summary>
    [Theory]
    [InlineData(PuzzleState.Started, "loc00q99", 1, "loc00q02")]
    [InlineData(PuzzleState.ReadComics, "loc00q10", 10, "loc01q01")]
    [InlineData(PuzzleState.CompletedWithNoComics, "loc00q10", 10, "loc01q01")]
    public void TheStoryGoesOnFromEverySave(PuzzleState state, string taken, int won, string next)
    {
        Host.Run(4);
        StoryPlayer.FinishQuests(won);
        Table story = State.Player.UsedQuests;
        story["__state"] = (int)state;
        story.Inner("__current")!["__quest"] = taken;
        State.Player.UsedQuests = story;
        State.Player.Save(force: true);
        StartInTown();
        Assert.Equal((next, StoryPhase.Played), (Story.CurrentQuest!.ID, Story.Phase));
    }

    [Fact]
    public void AChapterEndsWithItsPictureWhenTheStoryHasLostItsLastQuest()
    {
        Host.Run(4);
        StoryPlayer.FinishQuests(10);
        Table story = State.Player.UsedQuests;
        story["__state"] = (int)PuzzleState.Started;
        story.Inner("__current")!["__quest"] = "loc00q11";
        State.Player.UsedQuests = story;
        State.Player.Save(force: true);
        StartInTown();
        Assert.Equal(StoryPhase.ChestWaits, Story.Phase);
    }

    /// <summary>As when a developer loads one of the kept states.</summary>
    [Fact]
    public void AnExchangedStateBringsItsOwnQuestsBubble()
    {
        OpenTown.WaitFor(Host);
        StoryPlayer.FinishQuests(3);
        State.Reload();
        Main.Instance.synchronizer.Synchronize();
        OpenTown.WaitFor(Host);
        Assert.Equal(("loc00q04", StoryPhase.Played), (Story.CurrentQuest!.ID, Story.Phase));
        Assert.True(Story.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance.IsShown);
    }

    /// <summary>Without it nobody would have the quest's bubble.</summary>
    [Fact]
    public void ABuildingThatGivesTheQuestIsRestoredWhenTheTownLacksIt()
    {
        OpenTown.WaitFor(Host);
        StoryPlayer.FinishQuests(3);
        Table town = State.Player.Map;
        town["objects"] = town.Get<List<object?>>("objects", []).Where(static building => (building as Table)?.Text("identifier") != "b_storage").ToList();
        State.Player.Map = town;
        State.Player.Save(force: true);
        StartInTown();
        Assert.True(Story.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance.IsShown);
        Assert.NotNull(Map.Instance!.MapObjectsController.FindExistingObject("b_storage"));
    }

    [Fact]
    public void ADamagedCopyOfTheStoryIsReplaced()
    {
        Host.Run(4);
        File.WriteAllText(Path.Combine(Folder.Path, "default_quests.json"), "{\"quest\": [{]");
        Start();
        Host.Run(4);
        Assert.Equal("loc00q01", Story.CurrentQuest!.ID);
        Assert.NotEmpty(JsonHelper.Parse(File.ReadAllText(Path.Combine(Folder.Path, "default_quests.json"))) as Table ?? []);
        Assert.Single(Failures);
        Failures.Clear();
    }

    /// <summary>A download was withdrawn in the middle of a chapter, and its levels with it. Those of a test on players lie elsewhere.</summary>
    [Fact]
    public void ACopyOfTheStoryWhoseLevelsAreGoneIsReplaced()
    {
        Host.Run(4);
        StoryPlayer.FinishQuests(1);
        string copy = Path.Combine(Folder.Path, "default_quests.json"), level = Story.Config.Puzzles[0].Quests[1].Levels[0].ID;
        SealedText.Write(copy, Encoding.UTF8.GetBytes(SealedText.Read(copy)!.Replace($"\"{level}\"", "\"withdrawn_1\"")));
        string test = ABTestingData.PathOfFile("LEVEL", "withdrawn_1.json")!;
        Directory.CreateDirectory(Path.GetDirectoryName(test)!);
        File.WriteAllText(test, "{}");
        StartInTown();
        Assert.Equal("withdrawn_1", Story.FindFirstPossibleMatch3Level()!.ID);

        File.Delete(test);
        StartInTown();
        Assert.Single(Failures);
        Failures.Clear();
        LguiHud.Current!.PlayQuests();
        Host.Run(4);
        Assert.Equal((level, true), (Story.FindFirstPossibleMatch3Level()!.ID, GameController.IsActiceMatchGame));
    }

    /// <summary>
    /// A download brings other words for the quest that is played, then the story that asks for them, and is withdrawn. Russian players read them in English.
    /// One line far ahead is forgotten, which takes the story from nobody.
    /// </summary>
    [Fact]
    public void ACopyOfTheStoryWhoseWordsAreGoneIsReplaced()
    {
        Host.Run(4);
        PuzzleQuest quest = Story.Config.Puzzles[0].Quests[1];
        string old = quest.StartDialog.Dialog[0].Message, story = Resources.Load<string>("configs/default_quests")!;
        State.Player.UsedQuests = new()
        {
            ["__state"] = (int)PuzzleState.Started,
            ["__current"] = new Table { ["__puzzle"] = "loc00", ["loc00q01"] = "1", [quest.Levels[0].ID] = "1", ["__quest"] = quest.ID, ["__qstate"] = (int)QuestState.Started },
        };
        State.Player.QuestStars = 1;
        State.Player.Save(force: true);
        PlayerLanguage.Choose("ru-RU");
        string forgotten = Story.Config.Puzzles[^1].Quests[^1].StartDialog.Dialog[0].Message;
        using (new MemoryAssets(new() { ["texts/newer.csv"] = "term,en\nnewer_words,Good morning!" }))
        {
            using MemoryAssets texts = new(new() { ["texts/quests.csv"] = Resources.Load<string>("texts/quests")!.Replace($"\n{old},", "\nunknown,") });
            StartAndExpect(old);
            using (new MemoryAssets(new() { ["configs/default_quests.json"] = story.Replace($"\"{old}\"", "\"newer_words\"").Replace($"\"{forgotten}\"", "\"forgotten\"") }))
            {
                StartAndExpect("newer_words");
                texts.Dispose();
                StartAndExpect("newer_words");
            }
        }
        StartAndExpect(old);

        void StartAndExpect(string words)
        {
            Localization.Reload();
            StartInTown();
            Assert.Equal((quest.ID, words, StoryPhase.Played), (Story.CurrentQuest!.ID, Story.CurrentQuest.StartDialog.Dialog[0].Message, Story.Phase));
            Assert.Equal((1, 1), (Story.CurrentQuest.DoneLevelsCount, State.Player.QuestStars));
        }
    }

    /// <summary>The player has skipped what was said before it.</summary>
    [Fact]
    public void AQuestThatBeginsWithoutWordsKeepsItsLastOnes()
    {
        Host.Run(4);
        Puzzle chapter = Story.Config.Puzzles[1];
        PuzzleQuest won = chapter.Quests[0], next = chapter.Quests[1];
        Table story = (Table)JsonHelper.Parse(Resources.Load<string>("configs/default_quests")!)!;
        story.List("quest").Cast<Table>().SelectMany(static puzzle => puzzle.List("quests")).Cast<Table>().Single(quest => quest.Text("id") == next.ID).Remove("startDialog");
        using MemoryAssets download = new(new() { ["configs/default_quests.json"] = JsonHelper.Write(story) });
        GameQuestsConfig.ForceClearQuestCache();
        State.Player.UsedQuests = new()
        {
            [Story.Config.Puzzles[0].ID] = "1",
            ["__state"] = (int)PuzzleState.Started,
            ["__current"] = new Table { ["__puzzle"] = chapter.ID, ["__quest"] = won.ID, ["__qstate"] = (int)QuestState.Rewarded },
        };
        State.Player.WasCurrentQuestRewarded = true;
        State.Player.Save(force: true);
        Start();
        for (int half = 0; half < 60 && Story.CurrentQuest?.ID != next.ID; half++)
        {
            if (CutSceneManager.Instance.IsDialogPlaying)
                CutSceneManager.Instance.ForceStopDialog();
            StoryPlayer.PlayOn(Host);
        }
        Host.Run(2);
        Assert.Equal((next.ID, StoryPhase.Played), (Story.CurrentQuest!.ID, Story.Phase));
        CutSceneManager.Instance.PlayDialog(DialogType.PlayLine, next.FinishDialog, showSkip: true);
        Assert.True(CutSceneManager.Instance.IsDialogPlaying);
    }

    /// <summary>The download has broken off between a newer story and its levels. A test on players has to bring both.</summary>
    [Fact]
    public void ANewerStoryCountsOnceItsLevelsAreThere()
    {
        Host.Run(4);
        string level = Story.Config.Levels.First().ID, newer = Resources.Load<string>("configs/default_quests")!.Replace($"\"{level}\"", "\"newer_1\"");
        using MemoryAssets story = new(new() { ["configs/default_quests.json"] = newer });
        Download("default_quests", newer);
        Start();
        Host.Run(1);
        Assert.Equal((level, false), (Story.FindFirstPossibleMatch3Level()!.ID, File.Exists(ABTestingData.PathOfConfig("default_quests"))));
        Assert.All(Failures, static failure => Assert.Contains("newer_1", failure));
        Failures.Clear();

        using MemoryAssets levels = new(new() { ["SarvikMatch3Levels/newer_1.json"] = "{}" });
        Start();
        Host.Run(1);
        Assert.Equal("newer_1", Story.FindFirstPossibleMatch3Level()!.ID);
    }

    /// <summary>The story's last chapter under another name, with its levels, as a download brings them. Its people say what they always say.</summary>
    private static (MemoryAssets Story, MemoryAssets Levels) DownloadChapter() => (
        new(new() { ["configs/default_quests.json"] = Resources.Load<string>("configs/default_quests")!.Replace("\"id\": \"loc11", "\"id\": \"loc99") }),
        new(Resources.List<string>("SarvikMatch3Levels/loc11").ToDictionary(static level => $"{level.Replace("loc11", "loc99")}.json", static _ => "{}")));

    /// <summary>It was withdrawn by mistake, or its file was damaged and there was no network to bring it anew. What it has paid isn't paid again.</summary>
    [Theory]
    [InlineData(PuzzleState.Started, QuestState.Started, StoryPhase.Offered, "loc99q02", 3)]
    [InlineData(PuzzleState.Started, QuestState.Rewarded, StoryPhase.Offered, "loc99q03", 1)]
    [InlineData(PuzzleState.DiggedAndRewarded, QuestState.Finished, StoryPhase.ChestTaken, null, 3)]
    public void AChapterThatOnlyADownloadBringsGoesOnWhenItIsThereAgain(PuzzleState state, QuestState taken, StoryPhase phase, string? next, int stars)
    {
        StartAfterStory();
        Table done = State.Player.UsedQuests;
        done["__state"] = (int)state;
        done["__current"] = new Table { ["__puzzle"] = "loc99", ["loc99q01"] = "1", ["__quest"] = "loc99q02", ["__qstate"] = (int)taken };
        State.Player.UsedQuests = done;
        State.Player.QuestStars = 2;

        // The game has ended before the town has heard of this one.
        Match3ResultAdapter.SendLevelResult(new("loc99q04_1", 1, 0, 1), QuestType.PlayLine, 0, "");
        State.Player.Save(force: true);
        StartInTown();
        Assert.Equal((true, stars), (Story.IsMainGameComplete, State.Player.QuestStars));

        (MemoryAssets story, MemoryAssets levels) = DownloadChapter();
        using (story)
        using (levels)
        {
            // At first it lacks a quest that the player has finished.
            using (new MemoryAssets(new() { ["configs/default_quests.json"] = Resources.Load<string>("configs/default_quests")!.Replace("\"loc99q01\"", "\"loc99q98\"") }))
            {
                Start();
                Host.Run(1);
            }
            GameQuestsConfig.ForceClearQuestCache();
            Start();
            Host.Run(1);
            Assert.Equal((phase, next), (Story.Phase, Story.CurrentQuest?.ID));
            Assert.True(Story.CurrentPuzzle!.GetQuest("loc99q04")!.Levels[0].IsDone);
        }
    }

    /// <summary>Its levels are still there, so the copy of the story knows it. A newer story that can't count yet doesn't withdraw it.</summary>
    [Fact]
    public void AChapterThatIsWithdrawnBeforeItIsPlayedIsGone()
    {
        StartAfterStory();
        (MemoryAssets story, MemoryAssets levels) = DownloadChapter();
        using (levels)
        {
            using (story)
            {
                Start();
                Host.Run(1);
                Assert.Equal(("loc99", StoryPhase.Offered), (Story.CurrentPuzzle?.ID, Story.Phase));
            }
            using (new MemoryAssets(new() { ["configs/default_quests.json"] = Resources.Load<string>("configs/default_quests")!.Replace("loc11", "loc98") }))
            {
                Start();
                Host.Run(1);
                Assert.Equal(("loc99", StoryPhase.Offered), (Story.CurrentPuzzle?.ID, Story.Phase));
                Assert.All(Failures, static failure => Assert.Contains("loc98q01_1", failure));
                Failures.Clear();
            }
            StartInTown();
            Assert.Equal((null, true), (Story.CurrentPuzzle, Story.IsMainGameComplete));
        }
    }

    /// <summary>Only its last words were still to come. All levels of the next one were won ahead, and their stars are there when it needs them.</summary>
    [Fact]
    public void AQuestThatTheStoryLosesAfterItsRewardIsntPaidAgain()
    {
        Host.Run(4);
        Puzzle chapter = Story.Config.Puzzles[0];
        Table current = new() { ["__puzzle"] = chapter.ID, ["__quest"] = "loc00q01", ["__qstate"] = (int)QuestState.Rewarded };
        foreach (QuestLevel level in chapter.Quests.Take(2).SelectMany(static quest => quest.Levels))
            current[level.ID] = "1";
        State.Player.UsedQuests = new() { ["__state"] = (int)PuzzleState.Started, ["__current"] = current };
        State.Player.QuestStars = chapter.Quests.Take(2).Sum(static quest => quest.Levels.Count);
        State.Player.Save(force: true);

        // The game has ended on the board, with a level that the story loses, too.
        Match3ResultAdapter.SendLevelResult(new("loc00q04_1", 1, 0, 0), QuestType.PlayLine, 0, "");
        GameQuestsConfig.ForceClearQuestCache();
        string story = Resources.Load<string>("configs/default_quests")!.Replace("\"loc00q01\"", "\"loc00q98\"").Replace("\"loc00q04_1\"", "\"loc00q04_2\"");
        using (new MemoryAssets(new() { ["configs/default_quests.json"] = story }))
        {
            Start();
            Host.Run(4);
            Assert.Equal(("loc00q02", 0), (Story.CurrentQuest?.ID, State.Player.QuestStars));
            Story.ApproveQuest();
            Assert.Equal((StoryPhase.RewardWaits, chapter.Quests[1].Levels.Count), (Story.Phase, State.Player.QuestStars));
        }
        GameQuestsConfig.ForceClearQuestCache();
        Start();
        Host.Run(4);
        Assert.Equal(("loc00q02", true, true), (Story.CurrentQuest?.ID, Story.IsRewarded("loc00q01"), Story.CurrentPuzzle!.GetQuest("loc00q04")!.Levels[^1].IsDone));
    }
}
