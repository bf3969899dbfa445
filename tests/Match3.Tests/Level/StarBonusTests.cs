using MatchGame;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Match3.Tests.Level;

public sealed class StarBonusTests
{
    /// <summary>
    /// A lightning brings 100 points: ten times as much alone, and 15 times as much for each of the three that it sets off. A star costs 5000.
    /// </summary>
    [Theory]
    [InlineData("rgH#r / rgrr#", 0, 0.2f)]
    [InlineData("HHHH# / rgrgr", 1, 0.1f)]
    public void WhatGoesOffTogetherChargesStars(string board, int stars, float charge)
    {
        using LevelStage stage = new(board, refills: false);
        stage.Begin();
        MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(1, 2));
        stage.Settle();
        stage.Run(3);
        Assert.Equal(stars, BoardStage.Board.FindCells(static cell => cell.Holds(GameElementBase.ElementType.StarBonus)).Count);
        Assert.Equal(charge, GameControllerBase.StarBonusController._bonusSlider.Object.FindDeep("fill")!.Get<Image>()!.FillAmount, 0.01f);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void AStarThatAnotherOneHasTakenAlongIsPassedOver()
    {
        using LevelStage stage = new();
        stage.Begin();
        BoardStage.Cell(0, 0).ElementView = null!;
        bool isOver = false;
        GameControllerBase.StarBonusController.ActivateBonusStar(BoardStage.Cell(0, 0), GameElementColor.Color.Red, null, () => isOver = true);
        Assert.True(isOver);
    }
}
