using MatchGame;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>The boosters on the board's panel.</summary>
public sealed class BoosterTests : IDisposable
{
    private readonly LevelStage stage = new("gbgb / rrbw / bgrg / wrgw", teach: static lessons => lessons with
    {
        m_GlobalSettings = new()
        {
            m_BonusesActivity =
            [
                new() { m_BonusType = BonusActivityModel.BonusType.SecondLevelBonus, m_IsActive = true },
                new() { m_BonusType = BonusActivityModel.BonusType.FirstLevelBonus, m_IsActive = true, m_RestoreEveryLaunch = true },
            ],
        },
    });

    public BoosterTests()
    {
        LevelStage.Player.BombBonusCount = 2;
        stage.Begin();
    }

    private static BonusBase Hammer => GameControllerBase.BonusController.m_bonuses[0];
    private static BonusBase Swap => GameControllerBase.BonusController.m_bonuses[1];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheSwapExchangesElementsFarApartAndSpendsNoTurn()
    {
        Swap.Activate();
        stage.Tap(BoardStage.Cell(0, 1).Node);
        stage.Tap(BoardStage.Cell(3, 3).Node);
        stage.Settle();
        Assert.Equal("gbgr / rrbw / bgrg / wbgw", BoardStage.Draw());
        Assert.Equal((2, false, true), (Swap.Count, Swap.IsArmed, LevelStage.Level.IsZeroTurn));
        Assert.Empty(stage.Faults);
    }

    /// <summary>Two that are alike are never exchanged for nothing: the player has changed his mind.</summary>
    [Fact]
    public void AnEqualCharmIsTakenInTheFirstOnesPlace()
    {
        Swap.Activate();
        foreach ((int row, int column) in ((int, int)[])[(0, 1), (2, 0), (3, 3)])
            stage.Tap(BoardStage.Cell(row, column).Node);
        stage.Settle();
        Assert.Equal(("gbgr / brbw / bgrg / wrgw", 2), (BoardStage.Draw(), Swap.Count));
    }

    [Fact]
    public void AStartingBoosterIsTickedWithAClick()
    {
        LevelStage.Player.SetStartingBonusCount(0, 1);
        stage.Close();
        stage.Open(new("loc01q08_1"));
        int heard = Sound.Played.Count;
        stage.Press("lightnings");
        stage.Press("lightnings");
        Assert.Equal(["click_toggle", "click_toggle"], Sound.Played.Skip(heard));
        stage.DoubleClick("lightnings");
        Assert.True(LevelStage.InWindows("lightnings")!.FindDeep("chosen")!.IsActive);
    }

    [Fact]
    public void ABoosterStaysInTheHandOfWhoeverDoubleClicksIt()
    {
        foreach (BonusBase booster in (BonusBase[])[Hammer, Swap])
        {
            stage.DoubleClick(booster.Node);
            Assert.True(booster.IsArmed);
            stage.Tap(booster.Node);
            Assert.False(booster.IsArmed);
        }
    }

    /// <summary>The first click isn't heard, so the second doesn't complete a double click.</summary>
    [Fact]
    public void WhoTakesTheHammerWhileTheBoardIsBusyGetsItWithTheNextClick()
    {
        MatchLogic.Instance.Turn(BoardStage.Cell(0, 0), BoardStage.Cell(0, 1));
        stage.Run(0.3);
        stage.DoubleClick(Hammer.Node);
        Assert.True(Hammer.IsArmed);
    }

    /// <summary>Whoever is slow to choose is shown a move meanwhile, which must let go of its element.</summary>
    [Fact]
    public void AnExchangeTakesAlongWhatTheHintIsMoving()
    {
        CellView shown = MatchHelperController.FindMove()!.PossibleCell, far = BoardStage.Cell(shown.CellModel.m_row > 1 ? 0 : 3, 3);
        for (double waited = 0; BoardStage.PictureIn(shown, shown.ElementView!).Length() < 0.1f; waited += 0.05)
        {
            Assert.True(waited < 10, "Nobody is shown a move.");
            stage.Run(0.05);
        }
        MatchLogic.Instance.Exchange(shown, far);
        stage.Settle();
        BoardStage.AssertSeen(shown);
        BoardStage.AssertSeen(far);
    }

    /// <summary>A finger rests on an element while another one takes the hammer; or the player only looks at what a blast would reach.</summary>
    [Fact]
    public void TheHammerStrikesOnlyWhereItIsTapped()
    {
        CellView cell = BoardStage.Cell(3, 3);
        stage.Hold(cell, Hammer.Activate);
        BoardStage.Put(3, 3, TextBoard.Element('H'));
        stage.Hold(cell, () => stage.Run(0.6));
        stage.Settle();
        Assert.Equal((2, true, true), (LevelStage.Player.BombBonusCount, Hammer.IsArmed, cell.Holds(GameElementBase.ElementType.Super)));

        // Nor is a move shown to whoever holds it.
        Assert.True(MatchHelperController.IsPause);
        Hammer.Deactivate();
        Assert.False(MatchHelperController.IsPause);
    }

    /// <summary>Only what can be bought has a plus when none of it is left.</summary>
    [Fact]
    public void AnEmptyHammerInvitesToBuyMore()
    {
        foreach (int left in (int[])[0, 1])
        {
            (Hammer.Count, Swap.Count) = (left, left);
            Assert.Equal((left == 0, left > 0, false, true), (Shows(Hammer, "add"), Shows(Hammer, "count"), Shows(Swap, "add"), Shows(Swap, "count")));
        }

        static bool Shows(BonusBase booster, string badge) => booster.Object.FindDeep(badge)!.IsActiveInScene;
    }

    [Fact]
    public void APackOfHammersLiesOnThePanelAsSoonAsItIsBought()
    {
        LevelStage.Player.PremiumCurrency = 500;
        Hammer.Count = 0;
        stage.Tap(Hammer.Node);
        stage.Run(1);
        Assert.Equal("x3", LevelStage.InWindows("count")!.Get<Label>()!.Text);
        stage.Press("buy");
        Assert.Equal((3, "3", true), (LevelStage.Player.BombBonusCount, Hammer.m_countText.Text, Hammer.Object.FindDeep("count")!.IsActiveInScene));
    }

    /// <summary>One booster in hand puts the other away, and neither is lost by that, nor by a tap on what the hammer can't change.</summary>
    [Fact]
    public void TheHammerStrikesWhatItIsHeldOver()
    {
        Swap.Activate();
        Hammer.Activate();
        Assert.Equal((true, false), (Hammer.IsArmed, Swap.IsArmed));
        BoardStage.Put(0, 0, HammerTests.Struck["waking mushroom"]);
        stage.Tap(BoardStage.Cell(0, 0).Node);
        stage.Settle();
        Assert.Equal((2, true), (LevelStage.Player.BombBonusCount, Hammer.IsArmed));
        GameElementBaseView struck = BoardStage.Cell(3, 3).ElementView!;
        stage.Tap(BoardStage.Cell(3, 3).Node);
        stage.Run(3);
        stage.Settle();
        Assert.True(struck == null);
        Assert.Equal("gbg", BoardStage.Draw()[..3]);
        Assert.Equal((1, 3, false, true), (LevelStage.Player.BombBonusCount, Swap.Count, Hammer.IsArmed, LevelStage.Level.IsZeroTurn));
        Assert.False(SwapElementsController.IsLocked);
        stage.Move();
        Assert.False(LevelStage.Level.IsZeroTurn);
        Assert.Empty(stage.Faults);
    }

    /// <summary>What an exchange puts below the falling hammer would be struck in place of what the player has chosen.</summary>
    [Fact]
    public void NothingElseBeginsDuringTheHammersBlow()
    {
        CellView struck = BoardStage.Cell(3, 3);
        Hammer.Activate();
        stage.Tap(struck.Node);
        Assert.True(MatchLogic.Instance.IsActive && !struck.IsCellEmpty);
        Swap.Activate();
        Assert.False(Swap.IsArmed);
        stage.Settle();
        Assert.Equal((1, 3), (LevelStage.Player.BombBonusCount, Swap.Count));
        Assert.Empty(stage.Faults);
    }
}
