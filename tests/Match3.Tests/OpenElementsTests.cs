using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Elements that a level leaves to chance.</summary>
public class OpenElementsTests
{
    private static GameFieldDescription Level(string board, ElementType open, params GameElementColor.Color[] colors)
    {
        GameFieldDescription level = BoardStage.Describe(board.Replace('?', '.'));
        string[] rows = TextBoard.Rows(board);
        return level with
        {
            m_Elements = [.. level.m_Elements!.Select(element =>
                element.m_Row < rows.Length && element.m_Column < rows[0].Length && rows[element.m_Row][element.m_Column] == '?' ? element with { m_type = open } : element)],
            m_RandomColors = [.. colors.Select(static color => new RandomColorDescription { m_color = color, m_weight = 1 })],
        };
    }

    [Fact]
    public void NoMatchStandsReadyUnlessEveryColorWouldMakeOne()
    {
        using (BoardStage stage = new(Level("????? / ????? / ????? / ?????", ElementType.RandomColor, GameElementColor.Color.Red, GameElementColor.Color.Green, GameElementColor.Color.Blue)))
        {
            Assert.DoesNotContain('.', BoardStage.Draw());
            Assert.Null(Matcher.FindMatch());
        }
        using BoardStage full = new(Level("rr?", ElementType.RandomColor, GameElementColor.Color.Red));
        Assert.Equal("rrr", BoardStage.Draw());
        Assert.Empty(full.Faults);
    }

    /// <summary>Some of these boards would begin with a shuffle.</summary>
    [Fact]
    public void AMoveStandsReadyWhereTheColoursAllowOne()
    {
        GameFieldDescription level = Level("???? / ????", ElementType.RandomColor, GameElementColor.Color.Red, GameElementColor.Color.Green, GameElementColor.Color.Blue);
        using BoardStage stage = new(level);
        for (int seed = 1; seed <= 20; seed++)
        {
            Kit.Numbers.Rand.Logic.Seed = seed;
            BoardStage.Board.Build(level);
            Assert.True(GameControllerBase.PossibleMatchController.HasPossibleMatches(), $"seed {seed}: {BoardStage.Draw()}");
            Assert.Null(Matcher.FindMatch());
        }
        Assert.Equal(8, Enum.GetValues<GameElementColor.Color>().Sum(static color => BoardStage.Board.Stats.GetCountFromStatistic($"Color6_{color}")));
        Assert.Empty(stage.Faults);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(9)]
    public void AsManyBearsComeAsTheLevelAllows(int bears)
    {
        GameFieldDescription level = Level("?????", ElementType.RandomColorAndBear, GameElementColor.Color.Red, GameElementColor.Color.Green);
        using BoardStage stage = new(level with { m_levelSettings = level.m_levelSettings! with { m_BearCount = bears } });
        Assert.Equal(Math.Min(bears, 5), BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Bear)).Count);
    }

    [Fact]
    public void EachElementOfThePoolComesOnce()
    {
        using BoardStage stage = new(Level("?????", ElementType.RandomElement) with
        {
            m_RandomElements = [new() { Quantity = 2, Description = new() { m_type = ElementType.Stone } }, new() { Quantity = 3, Description = new() { m_type = ElementType.Bear } }],
        });
        Assert.Equal(2, BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Stone)).Count);
        Assert.Equal(3, BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Bear)).Count);
    }
}
