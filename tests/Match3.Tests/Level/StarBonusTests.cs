using MatchGame;
using Quarrowfall.Engine.Scenes;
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

    /// <summary>In a chain reaction dust arrives faster than the star can take it in. Whoever leaves in the middle finds it at rest, and ready for more.</summary>
    [Fact]
    public void ThePanelsStarDoesntStartOverWithEachPieceOfDust()
    {
        using LevelStage stage = new("rgH / rgr", refills: false);
        StarBonusController stars = GameControllerBase.StarBonusController;
        Node star = stars._starBonusRoot.Node;
        const float swollen = 1.1f;
        for (int level = 0; level < 2; level++)
        {
            stage.Begin();
            Assert.Equal(1, star.LocalScale.X);
            List<int> swellings = [];
            for (int frame = 0; frame < 60 && swellings.Count < 2; frame++)
            {
                if (frame % 6 == 0)
                {
                    stars.AddReward((SuperElementBaseView)BoardStage.Cell(1, 2).ElementView!);
                    stars.CalculateReward(BoardStage.Cell(1, 2), null);
                }
                float before = star.LocalScale.X;
                stage.Run(1 / 60.0);
                if (before < swollen && star.LocalScale.X >= swollen)
                    swellings.Add(frame);
            }
            Assert.True(swellings is [int first, int second] && second - first > 15, $"It swells in the frames {string.Join(", ", swellings)}.");
            LevelStage.Level.Object.SetActive(false);
        }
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
