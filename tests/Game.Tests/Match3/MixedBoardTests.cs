/*
 * Builds a crowded board from a seed, plays twenty random actions on it and checks that it comes
 * to rest after each one without faults. CreateLevel and Act draw from the same Random, so a seed
 * fixes both the board and the play, and one more draw anywhere changes all that follows it. When
 * the play is over, the elements and cells are checked for anything left moving, shrunk or out of
 * place.
 */
using System.Numerics;
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Game.Tests.Match3;

/// <summary>Plays boards on which everything meets everything. Whatever happens, the board must come to rest, with all its elements whole and in their places.</summary>
public class MixedBoardTests
{
    /// <summary>
    /// The raw string is a single line of nine groups of twelve letters, which must agree with Rows
    /// and Columns.
    /// </summary>
    private const string Chips = """
        grkwbygrbkgy / kgybkrwgykbg / rbykggbwrykb / wgbrywkygbwg / krwybgrkwrgw / ykgwrgbykwyr / bwrkygrkwbgy / rgbwkybgrwyk / gbwyrkgbykrw
        """;

    private const int Rows = 9, Columns = 12, Moves = 20;

    /// <summary>
    /// CreateLevel also picks from this by position: Kinds[^2], the vertical lightning, is what
    /// white clocks make. Adding to the end changes that.
    /// </summary>
    private static readonly ElementDescription[] Kinds =
    [
        new() { m_type = ElementType.Box, m_BoxLevel = BoxModel.BoxLevels.Level2, m_storedType = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.FireRing },
        new() { m_type = ElementType.Box, m_BoxLevel = BoxModel.BoxLevels.Level1, m_containerColour = GameElementColor.Color.Red },
        new() { m_type = ElementType.SecretsBox, m_containerColour = GameElementColor.Color.Blue, m_storedType = ElementType.Stone },
        new() { m_type = ElementType.Granite },
        new() { m_type = ElementType.Stone },
        new() { m_type = ElementType.MultilevelStone, m_stoneLevel = GameElementMultilevelStone.StoneLevels.Level3 },
        new() { m_type = ElementType.Diamond },
        new() { m_type = ElementType.Crowd },
        new() { m_type = ElementType.Converter },
        new() { m_type = ElementType.Clock, m_clockSetting = new() },
        new() { m_type = ElementType.Clock, m_clockSetting = new() { Type = GameElementClock.ClockType.Black } },
        new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.BigLightning_v },
        new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.SphereOfFire },
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryBoardComesToRest(int seed)
    {
        Random random = new(seed);
        using BoardStage stage = new(CreateLevel(random));
        for (int move = 0; move < Moves; move++)
        {
            string what = Act(random);
            // Checked after each action and not once at the end, so the message names the action
            // that caused the trouble and the tasks still running.
            Assert.True(stage.Settle(30), $"{what} never ends: {string.Join(", ", GameControllerBase.TaskManager.GetRunTaskNames() ?? [])}");
            Assert.True(stage.Faults.Count == 0, $"{what}: {string.Join('\n', stage.Faults)}");
        }
        // The checks below want full scale and no effect playing, so the hint and its effect are
        // stopped first.
        GameControllerBase.MatchHelperController.Pause(stopEffect: true);
        stage.Run(2);
        foreach (CellView cell in BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty))
        {
            GameElementBaseView view = cell.ElementView;
            Assert.True(Vector3.Distance(view.Node.WorldPosition, cell.Node.WorldPosition) < 0.001f, $"{view} lies beside {cell}");
            Assert.True(view.Object.IsActiveInScene && view.Node.LocalScale == Vector3.One && view.PlayEffectCount == 0, $"{view} isn't whole");
            Assert.True(cell.VisualStates.Count == 0 && !cell.IsPlaying, $"{cell} still plays");
        }
    }

    /// <summary>The hammer, a super element, or the move that the hint would show.</summary>
    private static string Act(Random random)
    {
        CellView cell = BoardStage.Cell(random.Next(Rows), random.Next(Columns));
        // A draw that wins on a cell that is empty or can't take the hammer falls through to the
        // choices below.
        if (random.Next(4) == 0 && !cell.IsCellEmpty && cell.ElementView.ElementModel.IsHammerDestroy())
        {
            // The name is put together before the action, which may destroy the view.
            string what = $"the hammer on {cell.ElementView}";
            MatchLogic.Instance.BombActivate(cell);
            return what;
        }
        if (random.Next(3) == 0 && SuperCells.CalculateSuperCells() is [var super, ..])
        {
            string what = $"{super.ElementView}";
            MatchLogic.Instance.DoubleClickCell(super);
            return what;
        }
        // Without a possible move nothing is done, and the board must simply stay at rest.
        if (MatchHelperController.FindMove() is { } move)
            MatchLogic.Instance.Turn(move.PossibleCell, move.MissingCell);
        return "a move";
    }

    private static GameFieldDescription CreateLevel(Random random)
    {
        // 300 of each is more than the 108 cells can hold, so clearing the whole board once
        // doesn't meet the targets.
        GameFieldDescription level = BoardStage.Describe(Chips, refills: true, new TargetDescription { m_type = TargetBase.Type.Stone, m_quantity = 300 },
            new TargetDescription { m_type = TargetBase.Type.Box, m_quantity = 300 });
        for (int i = 0; i < 30; i++)
        {
            // Place 50 is row 4, column 2. Places may repeat, and the later element then replaces
            // the earlier, so there are at most 30.
            int place = random.Next(Rows * Columns);
            level.m_Elements![place] = Kinds[random.Next(Kinds.Length)] with { m_Row = place / Columns, m_Column = place % Columns };
        }
        // A repeated ice cell is dropped by Distinct, as the entries differ only in row and
        // column. The chains join (0, 0) with (1, 0), (2, 2) with (3, 3), (4, 4) with (5, 4) and
        // (6, 6) with (7, 7), so upright and slanting pairs take turns. The fences form a wall
        // between columns 8 and 9 in rows 0 to 5 and leave the upper three rows open.
        return level with
        {
            m_levelSettings = level.m_levelSettings! with { m_ConvertCount = 4 },
            m_WhiteClock = [new() { Quantity = 3, Description = Kinds[^2] }],
            m_BlackClock = [new() { Quantity = 3, Description = new() { m_type = ElementType.Stone } }],
            m_Ice = [.. Enumerable.Range(0, 10).Select(_ => new IceDescription { m_Level = IceModel.IceLevels.Level2, m_row = random.Next(Rows), m_column = random.Next(Columns) }).Distinct()],
            m_Chains = [.. Enumerable.Range(0, 4).Select(i => new ChainDescription
            {
                m_Level = ChainModel.ChainLevels.Level2, m_FirstElementRow = 2 * i, m_FirstElementColumn = 2 * i, m_SecondElementRow = 2 * i + 1, m_SecondElementColumn = 2 * i + i % 2,
            })],
            m_Fences = [.. Enumerable.Range(0, 6).Select(i => new FenceDescription
            {
                m_Type = FenceModel.FenceType.Destructible, m_FirstElementRow = i, m_FirstElementColumn = 8, m_SecondElementRow = i, m_SecondElementColumn = 9,
            })],
        };
    }
}
