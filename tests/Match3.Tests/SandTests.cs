using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Match3.Effects.Particles;
using static MatchGame.GameElementBase;
using static Quarrowfall.Match3.Tests.BoardStage;

namespace Quarrowfall.Match3.Tests;

public class SandTests
{
    private static readonly ElementDescription Stone = new() { m_type = ElementType.Stone };

    private static ElementDescription Sand(ElementDescription? content = null, GameElementSand.SandType type = GameElementSand.SandType.Simple) =>
        new ElementDescription().SetElementToContainer(content ?? new()) with { m_type = ElementType.Sand, m_sandType = type };

    [Fact]
    public void SandTakesACellInEachTurnInWhichNothingClearsAny()
    {
        using BoardStage stage = new(BoardStage.Describe("gkybgkyrrk / rg.kybgkkr", refills: false, new TargetDescription { m_type = TargetBase.Type.Sand, m_quantity = 2 }) with
        {
            m_Fences = [new() { m_Type = FenceModel.FenceType.Destructible, m_SecondElementRow = 1 }],
        });
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        BoardStage.Put(0, 0, Sand(new() { m_type = ElementType.Color6, m_colour = GameElementColor.Color.Blue }));
        BoardStage.Put(0, 2, Stone);

        // Up is the fence, so it goes to the right, once, however often the board comes to rest.
        stage.EndTurn();
        stage.Fall();
        Assert.Equal("Sand Sand Stone Color6 Color6 Color6", Kinds(0));
        Assert.Equal(1, target.Penalty);

        // The stone stops it there, but above is a chip.
        stage.EndTurn();
        Assert.Equal("Color6 Sand Color6 Color6 Color6 Color6", Kinds(1));

        // What was covered comes back, and the sand rests for this turn.
        GameControllerBase.Instance.MakeTurn();
        stage.Hit(BoardStage.Cell(0, 1));
        stage.Hit(BoardStage.Cell(0, 0));
        stage.Fall();
        Assert.Equal("Color6 Color6 Stone Color6 Color6 Color6", Kinds(0));
        Assert.Equal("Color6_Blue", Held(BoardStage.Cell(0, 0)));
        AssertSeen(BoardStage.Cell(0, 1));
        Assert.Equal((2, 2), (target.CountLogic, target.Penalty));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ASandBankLeavesSandUnlessItIsHitAgain()
    {
        using BoardStage stage = new("...");
        foreach (int column in (int[])[0, 2])
            BoardStage.Put(0, column, new() { m_type = ElementType.SandBank });
        GameControllerBase.BlockerController.ChangeBlockersLevels(BoardStage.Cell(0, 2), KillBy.Super, false);
        stage.Hit(BoardStage.Cell(0, 2));

        // The jar breaks before its sand lies there.
        stage.Hit(BoardStage.Cell(0, 0), 0.2);
        Assert.Equal(Vector3.Zero, BoardStage.Cell(0, 0).ElementView!.Node.LocalScale);
        stage.Run(0.4);
        Assert.Equal(["Sand", "", ""], Enumerable.Range(0, 3).Select(static column => Held(BoardStage.Cell(0, column))));
        AssertSeen(BoardStage.Cell(0, 0));
        BoardStage.Put(0, 1, Sand(type: GameElementSand.SandType.Generative));
        stage.Hit(BoardStage.Cell(0, 1));
        Assert.Equal("Sand", Held(BoardStage.Cell(0, 1)));
        Assert.Empty(stage.Faults);
    }

    /// <summary>The board doesn't wait for ever, and what the jar leaves must not lie there unseen.</summary>
    [Fact]
    public void ASandBankLeavesItsSandAlsoWhenItsEffectGetsLost()
    {
        using BoardStage stage = new("...");
        BoardStage.Put(0, 0, new() { m_type = ElementType.SandBank });
        stage.Hit(BoardStage.Cell(0, 0), 0.1);
        foreach (EffectView effect in World.Current.FindAll<EffectView>())
            effect.Object.Destroy();
        stage.Run(9);
        Assert.Contains("KillSandBankTask", Assert.Single(stage.Faults));
        AssertSeen(BoardStage.Cell(0, 0));
    }
}
