/*
 * Puts a weight or a balloon into a chained corner cell and checks that it leaves the board only
 * through the catcher of its kind, and only once the chain is broken. Each case then counts the
 * target, and the caught kinds go on with a second element that the target no longer needs.
 */
using System.Numerics;
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

public class CatcherTests
{
    /// <summary>
    /// 108 cells make 9 rows of 12, so cell 14 is row 1, column 2. Only cell 0 can have a catcher.
    /// </summary>
    private static CatcherDescription[] Catchers(bool top, bool bottom) =>
    [
        .. Enumerable.Range(0, 108).Select(cell => new CatcherDescription
        {
            m_Row = cell / 12, m_Column = cell % 12, m_HasTopCatcher = top && cell == 0, m_HasBottomCatcher = bottom && cell == 0,
        }),
    ];

    [Theory]
    [InlineData(ElementType.Weight, false, true, true)]
    [InlineData(ElementType.Weight, true, false, false)]
    [InlineData(ElementType.Balloon, true, false, true)]
    [InlineData(ElementType.Balloon, false, true, false)]
    public void EachKindHasItsOwnCatchersAndStaysAsLongAsAChainHoldsIt(ElementType kind, bool top, bool bottom, bool isCaught)
    {
        // The target type is parsed from the name of the element type, so both enums must spell it
        // alike.
        TargetDescription one = new() { m_type = Enum.Parse<TargetBase.Type>(kind.ToString()), m_quantity = 1 };
        using BoardStage stage = new(BoardStage.Describe("kg", refills: false, one) with
        {
            m_Catchers = Catchers(top, bottom),
            m_Chains = [new() { m_Level = ChainModel.ChainLevels.Level1, m_SecondElementColumn = 1 }],
        });
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        BoardStage.Put(0, 0, new() { m_type = kind });
        stage.Fall();
        Assert.False(BoardStage.Cell(0, 0).IsCellEmpty);
        // The chain joins columns 0 and 1, so breaking it from the neighbour frees the element
        // too.
        GameControllerBase.BlockerController.ChangeBlockersLevels(BoardStage.Cell(0, 1), KillBy.Super, false);
        stage.Fall();
        Assert.Equal(isCaught, BoardStage.Cell(0, 0).IsCellEmpty);
        Assert.Equal(isCaught ? 1 : 0, target.CountLogic);
        if (!isCaught)
            return;

        // Nobody asks for a second one: it only drifts out of its cell.
        GameElementBaseView second = BoardStage.Put(0, 0, new() { m_type = kind });
        Vector3 place = second.Node.LocalPosition;
        stage.Fall();
        stage.Run(0.2);
        Assert.Equal(top, second.Node.LocalPosition.Y > place.Y);
        stage.Run(1);
        // The variable still holds its reference; the comparison is true because a destroyed view
        // equals null.
        Assert.True(second == null);
        Assert.Equal((1, 0), (target.CountLogic, target.OverflowCount));
        Assert.Empty(stage.Faults);
    }
}
