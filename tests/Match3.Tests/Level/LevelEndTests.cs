using System.Globalization;
using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>How a level ends, and what the player is offered then.</summary>
public sealed class LevelEndTests : IDisposable
{
    private readonly LevelStage stage = new();

    public void Dispose() => stage.Dispose();

    private static SceneObject Part(string window, string name) => DialogsManager.GetWindowFSMLumoUI(window, "Match3/").Object.FindDeep(name)!;

    private static string Text(string window, string name) => Part(window, name).GetInChildren<Label>()!.Text;

    private static int Shown(string counter) => int.Parse(Text("SarvikM3RewardGameWindow", counter), NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    private void Lose()
    {
        LevelStage.Level.ClearTurns();
        stage.WaitFor("SarvikM3GameLostWindow");
    }

    private void Win()
    {
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        stage.Press("continue");
        stage.WaitFor("SarvikM3RewardGameWindow");
    }

    /// <summary>Whichever way the player takes, the town gets exactly what the window has promised. He has won another level on this visit.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTownPaysWhatTheRewardWindowShows(bool skipsMagicTime)
    {
        NextLevel next = new SceneObject("Story").Add<NextLevel>();
        stage.Begin(new(LevelStage.Name) { QuestType = QuestType.PlayLine, Stars = 1, ShowPlayNextLevelButton = true });
        int dust = LevelStage.Player.GameCurrency;
        Match3ResultAdapter.SendLevelResult(new("before", 1, 40, 1), QuestType.PlayLine, 0, "");
        stage.Move();
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        stage.Press("continue");
        if (skipsMagicTime)
            stage.Press("skip");
        stage.WaitFor("SarvikM3RewardGameWindow");
        stage.Press("next");
        stage.Run(4);

        Assert.Equal(1, next.Restarts);
        LevelResult result = Match3Result.Load()!.CompletedGames[1];
        Assert.Equal((LevelStage.Name, 1), (result.LevelId, result.StarCount));
        Assert.True(result.GameCurrencyCount > 30, $"Thirty turns were left, but only {result.GameCurrencyCount} dust came of them.");
        Assert.Equal((dust + 40 + result.GameCurrencyCount, 2), (Shown("dust_counter"), Shown("star_counter")));
        Assert.Empty(stage.Faults);
    }

    /// <summary>The player is quick and pauses before the game has told him that he has won; or he plays the level once more and loses.</summary>
    [Fact]
    public void NothingTakesAWinAway()
    {
        stage.Begin();
        stage.Move();
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.Run(0.05);
        LevelStage.Level.OnSettingsButtonClick();
        stage.Run(0.05);
        Assert.False(DialogsManager.IsWindowActive("ExitWindow"));
        stage.WaitFor("SarvikM3GameCompleteWindow");

        Match3ResultAdapter.SendLevelResult(new(LevelStage.Name, 0, 5, 1), QuestType.PlayLine, 1, "");
        Match3Result stored = Match3Result.Load()!;
        Assert.Equal((1, 0, 1), (stored.CompletedGames.Length, stored.FailedGames.Length, stored.UsedLives));
    }

    [Fact]
    public void MagicTimeCountsTheTurnsDownAndLeavesNothingSpecial()
    {
        stage.Begin();
        stage.Move();
        List<int> shown = [];
        LevelStage.Level.OnTurnAction += shown.Add;
        int left = LevelStage.Level.TurnsLeftLogic;
        Win();
        Assert.Equal(Enumerable.Range(0, left).Reverse(), shown.Distinct());
        Assert.Empty(SuperCells.CalculateSuperCells());
        Assert.Empty(BoardStage.Board.FindCells(static cell => cell.HasFreeElement() && cell.Holds(GameElementBase.ElementType.StarBonus)));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void MoreTurnsCostMoreEachTimeAndBringMore()
    {
        LevelStage.Player.PremiumCurrency = 90 + 120 + 200 + 199;
        stage.Begin();
        foreach ((string price, bool hasGift, bool hasSecond, string gifts) in (ReadOnlySpan<(string, bool, bool, string)>)
        [
            ("90", false, false, ""), ("120", true, false, "O"), ("200", true, true, "*O"),
        ])
        {
            Lose();
            string before = BoardStage.DrawBoosters();
            Assert.Equal((price, hasGift, hasSecond),
                (Text("SarvikM3GameLostWindow", "price"), Part("SarvikM3GameLostWindow", "gift").IsActive, Part("SarvikM3GameLostWindow", "star").IsActive));
            stage.Press("add");
            stage.Settle();
            Assert.Equal((5, GameController.GameState.Playing), (LevelStage.Level.TurnsLeftLogic, LevelStage.Level.State));
            Assert.Equal(string.Concat((before + gifts).Order()), BoardStage.DrawBoosters());
            stage.Move();
        }
        Lose();
        stage.Press("add");
        Assert.Equal((0, 199), (LevelStage.Level.TurnsLeftLogic, LevelStage.Player.PremiumCurrency));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void AFilmBringsTheTurnsThatItsButtonPromises()
    {
        stage.Begin();
        stage.Move();
        Lose();
        SceneObject film = Part("SarvikM3GameLostWindow", "film");
        string promised = film.FindDeep("amount")!.Get<Label>()!.Text;
        stage.Tap(film.Node);
        for (int second = 0; second < 30 && DialogsManager.IsWindowActive("FilmWindow"); second++)
            stage.Run(1);
        stage.Settle();
        Assert.Equal((promised, GameController.GameState.Playing), ($"+{LevelStage.Level.TurnsLeftLogic}", LevelStage.Level.State));
        stage.Move();
        Assert.Empty(stage.Faults);
    }

    /// <summary>The console gives turns, or wins the level, while more turns are for sale.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatComesFromElsewhereGoesOnBehindTheLostWindow(bool isWin)
    {
        stage.Begin();
        stage.Move();
        Lose();
        if (isWin)
        {
            LevelStage.Level.ForceWinMatchGame();
            stage.WaitFor("SarvikM3GameCompleteWindow");
        }
        else
        {
            LevelStage.Level.BuyTurns(3);
            stage.Run(1);
            Assert.False(SwapElementsController.IsLocked);
            stage.Move();
            Assert.Equal(2, LevelStage.Level.TurnsLeftLogic);
        }
        Assert.False(DialogsManager.IsWindowActive("SarvikM3GameLostWindow"));
        Assert.Empty(stage.Faults);
    }

    /// <summary>Of the five hundred apples of this level fifty are a tenth.</summary>
    [Theory]
    [InlineData(449, "Play on?")]
    [InlineData(450, "So close! Play on?")]
    public void OnlyWhoWasCloseIsToldSo(int collected, string words)
    {
        stage.Begin();
        TargetBase apples = GameControllerBase.TargetController.Targets[0];
        for (int i = 0; i < collected; i++)
        {
            apples.UpdateLogicTargetState();
            apples.UpdateViewTargetBase();
        }
        Lose();
        Assert.Equal(words, Text("SarvikM3GameLostWindow", "text"));
    }

    /// <summary>In a chain of levels more is at stake than a life, so the first click on "give up" only warns.</summary>
    [Fact]
    public void AChainOfLevelsIsGivenUpOnTheSecondClick()
    {
        LevelStage.Player.PremiumCurrency = 1000;
        stage.Begin(new(LevelStage.Name) { QuestType = QuestType.GameEvent, LevelIndex = 2, EventId = "fair" });
        stage.Move();
        Lose();
        stage.Press("add");
        stage.Settle();
        Lose();
        stage.Press("give_up");
        Assert.True(Part("SarvikM3GameLostWindow", "warning").IsActive);
        stage.Press("add");
        stage.Settle();
        Lose();
        Assert.Equal("200", Text("SarvikM3GameLostWindow", "price"));
        stage.Press("give_up");
        stage.Press("give_up");
        Match3Result result = Match3Result.Load()!;
        Assert.Equal((1, "fair", 0, 1), (result.UsedLives, result.EventId, result.CompletedGames.Length, result.FailedGames.Length));
        Assert.False(GameController.IsActiceMatchGame);
    }

    /// <summary>Whoever clicks twice by habit still reads what he would lose, and the second click costs neither a life nor a chain.</summary>
    [Theory]
    [InlineData(QuestType.PlayLine, "leave", "confirm")]
    [InlineData(QuestType.PlayLine, "replay", "confirm")]
    [InlineData(QuestType.GameEvent, "give_up", "give_up")]
    public void ADoubleClickDoesntAnswerTheWarning(QuestType kind, string button, string answer)
    {
        stage.Begin(new(LevelStage.Name) { QuestType = kind, LevelIndex = 2, EventId = "fair" });
        stage.Move();
        if (kind == QuestType.GameEvent)
            Lose();
        else
            DialogsManager.GetWindowFSMLumoUI("ExitWindow").Show();
        stage.Run(1);
        stage.DoubleClick(button);
        Assert.True(LevelStage.InWindows("warning")!.IsActiveInScene);
        stage.Press(answer);
        Assert.False(DialogsManager.IsWindowActive("ExitWindow") || DialogsManager.IsWindowActive("SarvikM3GameLostWindow"));
    }

    /// <summary>The left half of the button lies over the one with which he would lose all that he has won in the chain.</summary>
    [Fact]
    public void ADoubleClickInThePauseLosesNoChainOfLevels()
    {
        stage.Begin(new(LevelStage.Name) { QuestType = QuestType.GameEvent, LevelIndex = 2, EventId = "fair" });
        stage.Move();
        DialogsManager.GetWindowFSMLumoUI("ExitWindow").Show();
        stage.Run(1);
        Node leftHalf = new SceneObject("left half", LevelStage.InWindows("leave")!.Node).Node;
        leftHalf.LocalPosition = new(-60, 0, 0);
        stage.DoubleClick(leftHalf);
        Assert.True(DialogsManager.IsWindowActive("M3LeaveWarningWindow"));
    }

    /// <summary>The way on lies where he has just clicked, and he hasn't seen yet what he has won, that he may try again, or which coins he lacks.</summary>
    [Theory]
    [InlineData(true, "continue", "SarvikM3RewardGameWindow")]
    [InlineData(false, "give_up", "LostLiveWindow")]
    [InlineData(false, "add", "NoCoinsWindow")]
    public void ADoubleClickPassesOverNoWindow(bool isWon, string button, string next)
    {
        LevelStage.Player.PremiumCurrency = 0;
        stage.Begin(new(LevelStage.Name) { Stars = 1, ShowExitToTownButton = true });
        stage.Move();
        if (isWon)
            GameControllerBase.TargetController.ForceCompleteTargets();
        LevelStage.Level.ClearTurns();
        stage.WaitFor(isWon ? "SarvikM3GameCompleteWindow" : "SarvikM3GameLostWindow");
        stage.DoubleClick(button);
        Assert.True(DialogsManager.IsWindowActive(next));
    }

    /// <summary>In its first level nothing of the chain has been won, and nothing starts over.</summary>
    [Fact]
    public void NobodyIsWarnedOfLosingAChainThatHasJustBegun()
    {
        stage.Begin(new(LevelStage.Name) { QuestType = QuestType.GameEvent, LevelIndex = 1, EventId = "fair" });
        stage.Move();
        Lose();
        stage.Press("give_up");
        Assert.False(GameController.IsActiceMatchGame);
    }

    /// <summary>A level lost, tried again and won in one visit counts as won.</summary>
    [Fact]
    public void ALostLevelCanBeTriedAgain()
    {
        stage.Begin();
        stage.Move();
        Lose();
        stage.Press("give_up");
        stage.Press("replay");
        stage.Run(1);
        Assert.Single(Match3Result.Load()!.FailedGames);
        stage.Press("play");
        stage.Settle();
        stage.Move();
        Win();
        Match3Result result = Match3Result.Load()!;
        Assert.Equal((1, 1, 0), (result.UsedLives, result.CompletedGames.Length, result.FailedGames.Length));
        Assert.Equal(4, LevelStage.Player.Energy.GetCurrentEnergy());
    }

    /// <summary>The offer beside the window brings coins, and they may be just what another try takes.</summary>
    [Fact]
    public void TheLostWindowCountsCoinsThatComeMeanwhile()
    {
        LevelStage.Player.PremiumCurrency = 1760;
        stage.Begin();
        stage.Move();
        Lose();
        LevelStage.Player.PremiumCurrency += 60;
        DialogsManager.OnSomeWindowClosed("CommonRewardWindow");
        Assert.Equal("1,820", Text("SarvikM3GameLostWindow", "coins"));
    }

    /// <summary>The story goes on with another level.</summary>
    private sealed class NextLevel : Component, IBoardScene
    {
        public bool IsWinter => false;
        public int Restarts { get; private set; }

        public string GetQuest(string level) => level;

        public void SwitchToTown()
        {
        }

        public void RestartMatchGame() => Restarts++;

        public LoadMatch3Game? GetNextLevel(LoadMatch3Game level) => new("next") { Stars = 5 };
    }

    /// <summary>The player leaves while the board still explodes, and finds the next one whole.</summary>
    [Fact]
    public void ABlastEndsWithTheLevelThatIsLeft()
    {
        stage.Begin();
        BoardStage.Put(3, 3, new() { m_type = GameElementBase.ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.SphereOfFire });
        MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(3, 3));
        stage.Run(0.6);
        Assert.False(GameControllerBase.TaskManager.IsAllTaskExecuted());
        LevelStage.Level.OnBackToTownClick();
        stage.Run(0.5);
        stage.Begin();
        Assert.Equal((0, 0), (GameControllerBase.TargetController.Targets[0].CountLogic, GameControllerBase.TargetController.Targets[0].CountView));
        Assert.All(BoardStage.Board.FindCells(static cell => !cell.CellModel.IsHole()), BoardStage.AssertSeen);
        Assert.Empty(stage.Faults);
    }

    /// <summary>Won turns take a while to fly in, and the player doesn't wait for them.</summary>
    [Fact]
    public void TheCounterShowsTheTurnsThatAreLeft()
    {
        stage.Begin();
        LevelStage.Level.AddBonusLogicTurn(1);
        LevelStage.Level.TurnLeftView++;
        stage.Run(0.1);
        LevelStage.Level.MakeTurn();
        stage.Run(2);
        Assert.Equal("30", ShownTurns);

        // The next three are won, but haven't come to the counter before another turn is made.
        LevelStage.Level.AddBonusLogicTurn(3);
        LevelStage.Level.MakeTurn();
        stage.Run(2);
        Assert.Equal("29", ShownTurns);
        LevelStage.Level.TurnLeftView += 3;
        stage.Run(2);
        Assert.Equal("32", ShownTurns);

        // Or the player has spent one of them already.
        LevelStage.Level.ClearTurns();
        LevelStage.Level.AddBonusLogicTurn(3);
        LevelStage.Level.MakeTurn();
        Assert.Equal("0", ShownTurns);
        LevelStage.Level.TurnLeftView += 3;
        stage.Run(0.3);
        Assert.Contains(World.Current.Find("Match3/Board/panel/moves/number/gains")!.GetAllInChildren<Label>(), static gain => gain.Text == "+3");
        stage.Run(2);
        Assert.Equal("2", ShownTurns);
    }

    private static string ShownTurns => World.Current.Find("Match3/Board/panel/moves/number")!.Get<Label>()!.Text;

    /// <summary>On the days on which wins are counted, the game may end before the player sees it. Who still learns the boosters isn't bothered with it.</summary>
    [Theory]
    [InlineData("loc00q02_3", 0)]
    [InlineData("loc00q02_4", 0)]
    [InlineData("loc00q03_1", 1)]
    public void AWinCountsAsSoonAsItIsSafe(string level, int counted)
    {
        CfgWinCounterEvent.Instance.HoldNow();
        stage.Run(1);
        stage.Begin(new(level) { QuestType = QuestType.PlayLine });
        stage.Move();
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.Run(0.1);
        stage.Kill();
        Assert.Equal(counted, new UserBehavior(LevelStage.Player).Info.WinCounter);
    }

    /// <summary>The operator's configuration may hold nothing but some of the gifts.</summary>
    [Fact]
    public void WhatNobodyGivesForWinsIsntPromised()
    {
        const string won = "SarvikM3GameCompleteWindow";
        using MemoryAssets gifts = new(new() { ["configs/CfgWinCounterEvent.json"] = """{"calendar": {"first": "05/31/2026 13:05:00", "days": 1, "repeatDays": 9}, "2": {"coin_icon": 7, "Bonus_001": 1, "heart_infinite_icon": 60, "Bonus_sladge": 1}}""" });
        int coins = LevelStage.Player.PremiumCurrency;
        WinCounterEvent.Current!.WinCounterSuccess();
        stage.Begin();
        stage.Move();
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor(won);
        Assert.Equal([true, false, false], ((string[])["first", "second", "third"]).Select(static gift => Part(won, gift).IsActive));
        Assert.StartsWith("01:04:", Text(won, "time"), StringComparison.Ordinal);
        stage.WaitFor("CommonRewardWindow");
        Assert.Equal("2 / 20", Text(won, "count"));
        stage.Run(1);
        Assert.Equal(0, Part(won, "celebration").Node.LocalScale.X);
        stage.Press("take");
        stage.Run(2);
        Assert.Equal(1, Part(won, "celebration").Node.LocalScale.X);
        Assert.Equal(coins + 7, LevelStage.Player.PremiumCurrency);
        Assert.True(Part(won, "continue").IsActiveInScene);
        stage.Press("first");
        Assert.Equal(
            from name in (RewardName[])[RewardName.coin, RewardName.Bonus_sladge, RewardName.heart_infinite, RewardName.Bonus_001] select new Reward(name, 1).Picture,
            Part(won, "things").GetAllInChildren<RewardParams>().Select(static gift => gift.Icon.Object.Get<Image>()!.Sprite!.Path));
        Assert.Empty(stage.Faults);
    }
}
