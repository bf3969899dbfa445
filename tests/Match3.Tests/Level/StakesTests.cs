using Game;
using MatchGame;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>What a level costs the player, however and whenever it ends: a life and the boosters that were used, and nothing else.</summary>
public sealed class StakesTests : IDisposable
{
    private const int FullLives = 5;

    private readonly LevelStage stage = new(red: 12);

    public StakesTests() => Equip();

    public void Dispose() => stage.Dispose();

    private static void Equip()
    {
        LevelStage.Player.SetStartingBonusCount(0, 2);
        LevelStage.Player.BombBonusCount = 2;
        LevelStage.Player.Save();
    }

    private static (int Lives, int Lightnings) Owned => (LevelStage.Player.Energy.GetCurrentEnergy(), LevelStage.Player.GetStartingBonusCount(0));

    /// <summary>The player takes a booster along, gets as far as the row says, and then leaves in one of the ways there are.</summary>
    [Theory]
    [InlineData("start window", "close", FullLives, 2)]
    [InlineData("start window", "kill", FullLives, 2)]
    [InlineData("before a move", "pause", FullLives, 2)]
    [InlineData("before a move", "close", FullLives, 2)]
    [InlineData("before a move", "kill", FullLives, 2)]
    [InlineData("a move", "pause", FullLives - 1, 1)]
    [InlineData("a move", "close", FullLives - 1, 1)]
    [InlineData("a move", "kill", FullLives - 1, 1)]
    [InlineData("lost", "close", FullLives - 1, 1)]
    [InlineData("lost", "kill", FullLives - 1, 1)]
    [InlineData("won", "close", FullLives, 1)]
    [InlineData("won", "kill", FullLives, 1)]
    [InlineData("magic time", "close", FullLives, 1)]
    [InlineData("magic time", "kill", FullLives, 1)]
    [InlineData("reward", "close", FullLives, 1)]
    [InlineData("reward", "kill", FullLives, 1)]
    public void LeavingCostsWhatWasUsed(string moment, string way, int lives, int lightnings)
    {
        stage.Open();
        stage.Press("lightnings");
        GoTo(moment);
        switch (way)
        {
            case "pause":
                LevelStage.Level.OnSettingsButtonClick();
                stage.Run(1);
                stage.Press("leave");
                if (lives < FullLives)
                    stage.Press("confirm");
                break;
            case "close":
                stage.Close();
                break;
            default:
                stage.Kill();
                break;
        }
        Assert.Equal((lives, lightnings), Owned);
        bool isWon = moment is "won" or "magic time" or "reward";
        Match3Result? result = Match3Result.Load();
        Assert.Equal(isWon ? 1 : 0, result?.CompletedGames.Length ?? 0);
        if (isWon)
            Assert.True(result!.CompletedGames[0].GameCurrencyCount > 0);
        Assert.Empty(stage.Faults);
    }

    private void GoTo(string moment)
    {
        if (moment == "start window")
            return;
        stage.Press("play");
        stage.Settle();
        if (moment == "before a move")
            return;
        stage.Move();
        if (moment == "a move")
            return;
        if (moment == "lost")
        {
            LevelStage.Level.ClearTurns();
            stage.WaitFor("SarvikM3GameLostWindow");
            return;
        }
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        if (moment == "won")
            return;
        stage.Press("continue");
        if (moment == "reward")
            stage.WaitFor("SarvikM3RewardGameWindow");
    }

    [Fact]
    public void AMinimisedLevelWaitsForThePlayer()
    {
        stage.Begin();
        stage.Move();
        int turns = LevelStage.Level.TurnsLeftLogic;
        stage.Minimise(600);
        Assert.Equal((turns, FullLives - 1), (LevelStage.Level.TurnsLeftLogic, LevelStage.Player.Energy.GetCurrentEnergy()));
        stage.Move();
        Assert.Equal(turns - 1, LevelStage.Level.TurnsLeftLogic);
        Assert.Empty(stage.Faults);
    }

    /// <summary>Unlimited lives may end between the first move and the win.</summary>
    [Fact]
    public void AWinGivesBackOnlyALifeThatTheLevelTook()
    {
        EnergyState energy = LevelStage.Player.Energy;
        energy.OnEnergyInfinity(600);
        stage.Begin();
        stage.Move();
        energy.OffEnergyInfinity();
        energy.ChangeEnergy(3);
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.Run(1);
        Assert.Equal(3, energy.GetCurrentEnergy());
    }

    [Fact]
    public void WhatThePlayerGetsDuringALevelStays()
    {
        stage.Open();
        stage.Press("lightnings");
        stage.Press("play");
        stage.Settle();
        LevelStage.Player.SetStartingBonusCount(0, 7);
        stage.Move();
        LevelStage.Player.SetStartingBonusCount(1, 4);
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.Run(1);
        Assert.Equal((6, 4), (LevelStage.Player.GetStartingBonusCount(0), LevelStage.Player.GetStartingBonusCount(1)));
        Assert.Equal(1, LevelStage.Player.GetUseBonus(0));
    }

    /// <summary>"Buy" comes where the player has just clicked: on a booster, or on another try with the last life.</summary>
    [Theory]
    [InlineData("star", "M3BuyBonusesWindow")]
    [InlineData("replay", "M3UseIntroBonusOnReplayWindow")]
    public void ADoubleClickBuysNoBoosters(string button, string offer)
    {
        LevelStage.Player.PremiumCurrency = 500;
        for (int booster = 0; booster < 3; booster++)
            LevelStage.Player.SetStartingBonusCount(booster, 0);
        stage.Open();
        if (button == "replay")
        {
            LevelStage.Player.Energy.ChangeEnergy(2);
            stage.Press("play");
            stage.Settle();
            stage.Move();
            LevelStage.Level.ClearTurns();
            stage.WaitFor("SarvikM3GameLostWindow");
            stage.Press("give_up");
        }
        stage.DoubleClick(button);
        Assert.Equal((500, true), (LevelStage.Player.PremiumCurrency, DialogsManager.IsWindowActive(offer)));
    }

    [Theory]
    [InlineData("lightnings", "EI")]
    [InlineData("star", "*")]
    [InlineData("blast", "*P")]
    public void WhatIsTakenAlongStandsOnTheBoard(string booster, string brought)
    {
        for (int kind = 0; kind < 3; kind++)
            LevelStage.Player.SetStartingBonusCount(kind, 1);
        stage.Open();
        stage.Press(booster);
        stage.Press("play");
        stage.Settle();
        Assert.Equal(brought, BoardStage.DrawBoosters());
    }

    [Fact]
    public void CoinsAndWhatTheyBuyAreKeptTogether()
    {
        LevelStage.Player.PremiumCurrency = 500;
        LevelStage.Player.SetStartingBonusCount(1, 0);
        LevelStage.Player.Save();
        stage.Open();
        stage.Press("star");
        Assert.Equal("icon_boost_star", LevelStage.InWindows("box")!.Find("icon")!.Get<Image>()!.Sprite?.Name);
        stage.Press("buy");
        Assert.True(DialogsManager.IsWindowActive("M3GameTaskWindow"));
        int coins = LevelStage.Player.PremiumCurrency, stars = LevelStage.Player.GetStartingBonusCount((int)Match3StartingBonusType.Star);
        Assert.True(coins < 500 && stars > 0);
        stage.Kill();
        Assert.Equal((coins, stars), (LevelStage.Player.PremiumCurrency, LevelStage.Player.GetStartingBonusCount(1)));
    }

    /// <summary>In the start window another booster, or this one, lies below the button, and would be taken along or put back unawares.</summary>
    [Fact]
    public void ADoubleClickOnTheStoresButtonOnlyBuys()
    {
        LevelStage.Player.PremiumCurrency = 500;
        LevelStage.Player.SetStartingBonusCount(1, 0);
        stage.Open();
        stage.Press("star");
        stage.DoubleClick("buy");
        Assert.True(LevelStage.InWindows("star")!.FindDeep("chosen")!.IsActiveInScene);
    }

    /// <summary>"You lost a life" is said to those who did, and not to whom unlimited lives have given it back, even if they are over again.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void WhoLostNoLifeTriesAgainAtOnce(bool isUnlimitedBefore, bool endsMeanwhile)
    {
        EnergyState energy = LevelStage.Player.Energy;
        if (isUnlimitedBefore)
            energy.OnEnergyInfinity(600);
        stage.Begin();
        stage.Move();
        if (!isUnlimitedBefore)
            energy.OnEnergyInfinity(600);
        if (endsMeanwhile)
            energy.OffEnergyInfinity();
        LevelStage.Level.ClearTurns();
        stage.WaitFor("SarvikM3GameLostWindow");
        stage.Press("give_up");
        stage.WaitFor("M3GameTaskWindow");
        Assert.False(DialogsManager.IsWindowFSMInstantiated("LostLiveWindow"));
    }

    [Fact]
    public void ALifeThatComesBackMeanwhileCanBePlayed()
    {
        LevelStage.Player.Energy.ChangeEnergy(1 - FullLives);
        stage.Begin();
        stage.Move();
        LevelStage.Level.ClearTurns();
        stage.WaitFor("SarvikM3GameLostWindow");
        stage.Press("give_up");
        stage.WaitFor("LostLiveWindow");
        Assert.Equal((0, false), (CountHearts(), LevelStage.InWindows("replay")!.IsActive));
        LevelStage.Player.Energy.ChangeEnergy(1);
        stage.Run(0.1);
        Assert.Equal((1, true), (CountHearts(), LevelStage.InWindows("replay")!.IsActive));

        static int CountHearts() => LevelStage.InWindows("hearts")!.Node.Children.Count(static heart => heart.Object.FindDeep("full")!.IsActiveInScene);
    }

    [Fact]
    public void ThePauseSaysWhatItCostsNow()
    {
        EnergyState energy = LevelStage.Player.Energy;
        energy.ChangeEnergy(1);
        stage.Begin();
        stage.Move();
        LevelStage.Level.OnSettingsButtonClick();
        stage.Run(1);
        Assert.Equal((true, false), (LevelStage.InWindows("no_lives")!.IsActive, LevelStage.InWindows("replay")!.IsActive));
        energy.ChangeEnergy(1);
        stage.Run(0.1);
        Assert.Equal((false, true), (LevelStage.InWindows("no_lives")!.IsActive, LevelStage.InWindows("replay")!.IsActive));
        energy.OnEnergyInfinity(600);
        stage.Press("leave");
        Assert.False(GameController.IsActiceMatchGame);
    }

    [Fact]
    public void WhoStaysInAChainOfLevelsIsShownMovesAgain()
    {
        stage.Begin(new(LevelStage.Name) { QuestType = QuestType.GameEvent, LevelIndex = 2, EventId = "fair" });
        stage.Move();
        LevelStage.Level.OnSettingsButtonClick();
        stage.Run(1);
        stage.Press("leave");
        Assert.True(MatchHelperController.IsPause);
        stage.Press("stay");
        Assert.False(MatchHelperController.IsPause);
    }
}
