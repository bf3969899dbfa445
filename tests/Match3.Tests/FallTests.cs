/*
 * Pins down how elements fall: straight down, sideways round corners, through portals, past fences
 * and out of generators. Where only the outcome counts, a test passes a level to Fall, which lets
 * it come to rest and returns the drawing. Where the movement counts, it watches or steps the
 * frames and measures how far a picture is from its place. In the drawings the last row is row 0,
 * a dot is an empty cell and # is a hole.
 */
using MatchGame;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Match3.Tests;

public class FallTests
{
    /// <summary>
    /// Faults are checked before the drawing is returned, so an error during the fall isn't hidden
    /// by a board that looks right.
    /// </summary>
    private static string Fall(GameFieldDescription level)
    {
        using BoardStage stage = new(level);
        stage.Fall();
        Assert.Empty(stage.Faults);
        return BoardStage.Draw();
    }

    /// <summary>
    /// In the second case both y and k could slide into the gap below the hole, and k from the
    /// right gets it. In the first, k stops on g because b has already taken the cell beside it.
    /// </summary>
    [Theory]
    [InlineData("what hangs free falls, and slides where nothing can fall", "k.. / .b. / ... / g..", "... / ... / k.. / gb.")]
    [InlineData("below a hole the element from the right comes first", "y#k / b.w", "y#. / bkw")]
    [InlineData("a hole carries what lies on it", "gk / ## / ..", "gk / ## / ..")]
    public void ByItself(string what, string before, string after)
    {
        string result = Fall(BoardStage.Describe(before));
        Assert.True(after == result, $"{what}: {result}");
    }

    /// <summary>
    /// g lies at the entry (0, 0), so it goes first, comes out at (1, 2) and drops to (0, 2). k
    /// follows and comes to rest on it.
    /// </summary>
    [Fact]
    public void PortalsPassElementsOnInTheirOrder() => Assert.Equal(".#k / .#g", Fall(BoardStage.Describe("k#. / g#.") with
    {
        m_Portals = [new() { m_EntryRow = 0, m_EntryColumn = 0, m_ExitRow = 1, m_ExitColumn = 2 }],
    }));

    /// <summary>
    /// The portal leads from (0, 0) back to the top of the same column. k falls to the entry and
    /// must stay there, or the fall would have no end.
    /// </summary>
    [Fact]
    public void NothingGoesRoundForEverThroughAPortalThatLeadsUp() => Assert.Equal(". / . / k", Fall(BoardStage.Describe("k / . / .") with
    {
        m_Portals = [new() { m_ExitRow = 2 }],
    }));

    [Fact]
    public void WhatComesOutOfAPortalIsNeverSeenAboveIt()
    {
        using BoardStage stage = new(BoardStage.Describe("##. / ### / k##") with { m_Portals = [new() { m_ExitRow = 2, m_ExitColumn = 2 }] });
        // This also lets the fall run, as the drawing below shows k already at its goal.
        Assert.InRange(stage.HighestSeenAbove(BoardStage.Cell(2, 2)), 0, 0.1f);
        Assert.Equal("##k / ### / .##", BoardStage.Draw());
    }

    /// <summary>Its picture still trails behind when it is matched, and goes on from there.</summary>
    [Theory]
    [InlineData("bursts", TargetBase.Type.Stone, false)]
    [InlineData("flies to its goal", TargetBase.Type.Color6, false)]
    [InlineData("is freed from its ice", TargetBase.Type.Stone, true)]
    public void WhatHasJustFallenDoesntLeapWhenIt(string what, TargetBase.Type goal, bool isFrozen)
    {
        // The goal decides how the red charm leaves: it flies off if red ones are collected, and
        // bursts if the level asks for stones.
        TargetDescription target = new() { m_type = goal, m_color = GameElementColor.Color.Red, m_quantity = 9 };
        using BoardStage stage = new(BoardStage.Describe("ykw / bgr / rrg", refills: false, target) with
        {
            m_Ice = isFrozen ? [new() { m_Level = IceModel.IceLevels.Level1 }] : [],
        });
        CellView cell = BoardStage.Cell(0, 0);
        // Looked up before the cell is emptied. In ice the charm is a child of the element in the
        // cell, so the search goes through the children.
        GameElementBaseView charm = cell.ElementView!.Object.GetAllInChildren<GameElementColorView>().Single();
        // Lifts the picture half a cell, as if it were still on its way down.
        cell.ElementView.m_ElementMove!.ChangePosition(cell.Node.ToWorld(new(0, GameConfig.m_CellSpaceY / 2, 0)));
        cell.EmptyCell(KillBy.Match, false);
        GameControllerBase.TaskManager.ProcessTask(null);
        stage.Step(1 / 60.0);
        // One frame later it must still be near 0.5. A value near 0 would mean that it jumped to
        // the middle of its cell.
        Assert.True(BoardStage.PictureIn(cell, charm).Y is > 0.3f and < 0.55f, $"leaps when it {what}: {BoardStage.PictureIn(cell, charm)}");
        Assert.Empty(stage.Faults);
    }

    /// <summary>Round a corner there are two ways; an element slides as long as one is open.</summary>
    [Fact]
    public void FencesCloseTheWayRoundACorner()
    {
        // From (1, 0) to (0, 1) y can go right and then down, or down and then right. This fence,
        // between (1, 0) and (1, 1), closes the first way; the other, between (0, 0) and (0, 1),
        // closes the second.
        FenceDescription beside = new() { m_Type = FenceModel.FenceType.Destructible, m_FirstElementRow = 1, m_SecondElementRow = 1, m_SecondElementColumn = 1 };
        FenceDescription below = new() { m_Type = FenceModel.FenceType.Destructible, m_SecondElementColumn = 1 };
        Assert.Equal(".# / by", Fall(BoardStage.Describe("y# / b.") with { m_Fences = [beside] }));
        Assert.Equal("y# / b.", Fall(BoardStage.Describe("y# / b.") with { m_Fences = [beside, below] }));
    }

    /// <summary>Pictures trail behind what falls; on a slow machine no farther than on a fast one, or they would leave the board.</summary>
    [Fact]
    public void AFallLooksTheSameAtEveryFrameRate()
    {
        // Sixty frames a second set the measure; slower rates may exceed it by a tenth at most.
        float usual = FarthestBehind(60);
        Assert.InRange(usual, 0.2f, 0.5f);
        foreach (int rate in (int[])[30, 20])
            Assert.InRange(FarthestBehind(rate), 0.1f, 1.1f * usual);
    }

    /// <summary>In cells.</summary>
    private static float FarthestBehind(int frameRate)
    {
        using BoardStage stage = new("k / . / . / . / . / . / . / .");
        // The scale is static and outlives the stage, so it is set back to 1 before returning.
        Time.Scale = 1.1f;
        ElementMove falling = BoardStage.Cell(7, 0).ElementView!.Get<ElementMove>()!;
        MatchLogic.Instance.StartFallElements();
        float farthest = 0;
        // Two seconds at any rate, so the runs cover the same stretch of time.
        for (int frame = 0; frame < 2 * frameRate; frame++)
        {
            stage.Step(1.0 / frameRate);
            // Compares the height of the picture with that of the moving node, both in the
            // coordinates of the node's parent.
            farthest = Math.Max(farthest, Math.Abs(falling.Node.Parent!.ToLocal(falling.m_object.Node.WorldPosition).Y - falling.Node.LocalPosition.Y));
        }
        Time.Scale = 1;
        return farthest / GameConfig.m_CellSpaceY;
    }

    [Fact]
    public void AFullColumnIsRefilledFromItsGenerator()
    {
        // Which elements come isn't fixed, so only the absence of empty cells is checked.
        string result = Fall(BoardStage.Describe("... / ... / ...", refills: true));
        Assert.DoesNotContain('.', result);
    }
}
