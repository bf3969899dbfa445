/*
 * Plays small levels with chains and fences and checks what blasts and the hammer leave of them.
 * Two tests put a super element into a cell, set it off through MatchLogic and let the board
 * settle before they look; the other only reads the order of the fence's view nodes. The
 * controllers are reached through shared statics, so each test disposes its stage when done.
 */
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Chains and fences.</summary>
public class BlockerTests
{
    [Fact]
    public void AChainTakesOneHitOfABlastForBothItsCells()
    {
        using BoardStage stage = new(BoardStage.Describe("Hrbky") with
        {
            m_Chains = [new() { m_Level = ChainModel.ChainLevels.Level2, m_FirstElementColumn = 1, m_SecondElementColumn = 2 }],
        });
        ChainController chains = GameControllerBase.BlockerController.ChainController;
        // The first blast crosses both chained cells, columns 1 and 2, yet the Level2 chain
        // survives it; the second removes the chain.
        foreach (bool stays in (bool[])[true, false])
        {
            BoardStage.Put(0, 0, new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.BigLightning_h });
            MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(0, 0));
            Assert.True(stage.Settle());
            Assert.Equal(stays, chains.GetChain(BoardStage.Cell(0, 2)) != null);
            // The chained r and b outlive even the blast that breaks the chain, while k and y go
            // and are not refilled.
            Assert.Equal(".rb..", BoardStage.Draw());
        }
        Assert.Empty(stage.Faults);
    }

    /// <summary>A post between two pieces belongs to both, so the second piece may not cover it.</summary>
    [Fact]
    public void TheFencesPostsStandBeforeAllItsPieces()
    {
        using BoardStage stage = new(BoardStage.Describe("gkyg / kgbk") with
        {
            m_Fences = [.. Enumerable.Range(0, 3).Select(static column => new FenceDescription
            {
                m_FirstElementColumn = column, m_SecondElementRow = 1, m_SecondElementColumn = column, m_Type = FenceModel.FenceType.Indestructible,
            })],
        });
        bool[] pieces = [.. UiController.Instance.m_FenceView.Node.Children.Select(static part => part.Object.Get<FenceView>() is not null)];
        // Three pieces in a row share their inner posts, which makes four posts, and these come
        // after all pieces among the children.
        Assert.Equal([true, true, true, false, false, false, false], pieces);
    }

    [Fact]
    public void FencesBreakBetweenTwoHitCellsAndUnderTheHammer()
    {
        // The arguments up and right lead from the first cell to the second, so a right of -1
        // names the neighbour on the left.
        static FenceDescription Fence(int row, int column, int up, int right, FenceModel.FenceType type = FenceModel.FenceType.Destructible) =>
            new() { m_Type = type, m_FirstElementRow = row, m_FirstElementColumn = column, m_SecondElementRow = row + up, m_SecondElementColumn = column + right };

        using BoardStage stage = new(BoardStage.Describe("gkyrgk / rbkbyr / gybwr.") with
        {
            // The second one stands where the first does.
            m_Fences = [Fence(0, 0, 0, 1), Fence(0, 1, 0, -1), Fence(0, 1, 1, 0), Fence(1, 1, 0, 1), Fence(1, 0, 0, 1, FenceModel.FenceType.Indestructible)],
        });
        bool Parts(int row, int column, int otherRow, int otherColumn) =>
            GameControllerBase.FenceController.CheckFence(BoardStage.Cell(row, column), BoardStage.Cell(otherRow, otherColumn));
        BoardStage.Put(0, 5, new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.BigLightning_h });
        MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(0, 5));
        Assert.True(stage.Settle());
        Assert.False(Parts(0, 0, 0, 1));
        // The blast runs along row 0; a fence that leads up to row 1 or stands in it stays.
        Assert.True(Parts(0, 1, 1, 1) && Parts(1, 1, 1, 2));
        MatchLogic.Instance.BombActivate(BoardStage.Cell(1, 1));
        Assert.True(stage.Settle());
        Assert.False(Parts(0, 1, 1, 1) || Parts(1, 1, 1, 2));
        // The hammer struck (1, 1), which this fence borders too, but it is Indestructible.
        Assert.True(Parts(1, 0, 1, 1));
        Assert.Empty(stage.Faults);
    }
}
