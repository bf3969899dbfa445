using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Match3.Tests.Level;

public class TargetTests
{
    /// <summary>Sand that spreads raises the goal, but can't take a reached one back.</summary>
    [Fact]
    public void ATargetIsReachedByWhatTheRulesCountAndShownWhenThatHasLanded()
    {
        TargetBase target = new(TargetBase.Type.Sand, 2, "Sand");
        List<string> told = [];
        target.OnUpdateCount += () => told.Add(target.Progress);
        target.OnTargetComplete += () => told.Add("done");
        target.UpdateLogicTargetState();
        target.UpdatePenaltyTargetState();
        target.UpdateLogicTargetState();
        Assert.False(target.IsLogicStateComplete);
        target.UpdateLogicTargetState();
        target.UpdatePenaltyTargetState();
        target.UpdateLogicTargetState();
        Assert.Equal((true, false, true, 1, 1), (target.IsLogicStateComplete, target.IsViewStateComplete, target.IsFlyTargetElements, target.OverflowCount, target.Penalty));
        for (int landed = 0; landed < 4; landed++)
            target.UpdateViewTargetBase();
        Assert.Equal(["3", "2", "1", "done"], told);
        Assert.False(target.IsFlyTargetElements);
    }

    [Fact]
    public void SandRaisesTheGoalToTwiceItsNumberAndNoFurther()
    {
        TargetBase target = new(TargetBase.Type.Sand, 3, "Sand");
        for (int spread = 0; spread < 9; spread++)
            target.UpdatePenaltyTargetState();
        Assert.Equal("6", target.Progress);
    }

    [Fact]
    public void BothGoalsOfALevelStandInItsStartWindowAndOnThePanel()
    {
        using LevelStage stage = new();
        stage.Open(new("loc00q01_3"));
        List<TargetBase> goals = GameControllerBase.TargetController.Targets;
        Assert.Equal(2, goals.Count);
        foreach (SceneObject place in (SceneObject[])[LevelStage.InWindows("goals")!, World.Current.Find("panel")!.FindDeep("goals")!])
            Assert.Equal(goals.Select(static goal => (goal.Icon?.Path, goal.Progress)), place.GetAllInChildren<TargetUIFormatter>()
                .Select(static shown => (shown.m_root.Object.Get<Image>()!.Sprite?.Path, shown.m_progressText!.Text)));
    }

    /// <summary>It swells as it takes something in.</summary>
    [Fact]
    public void WhoeverLeavesAsSomethingLandsFindsTheTargetsPictureAsBeforeInTheNextLevel()
    {
        using LevelStage stage = new("grr / rby");
        stage.Begin();
        Node picture = GameControllerBase.TargetController.GetTargetTransform(TargetController.TargetType.Target1);
        MatchLogic.Instance.Turn(BoardStage.Cell(0, 0), BoardStage.Cell(1, 0));
        for (int frame = 0; frame < 300 && picture.LocalScale.X < 1.1f; frame++)
            stage.Run(1 / 60.0);
        Assert.InRange(picture.LocalScale.X, 1.1f, 2);
        LevelStage.Level.Object.SetActive(false);
        Assert.Equal(1, picture.LocalScale.X);
        Assert.Empty(stage.Faults);
    }

    [Theory]
    [InlineData("painted3", "board/box_painted")]
    [InlineData("plain1", "board/box_1")]
    [InlineData("plain2 plain1", "board/box_2")]
    [InlineData("painted3 plain1", "board/box_1")]
    [InlineData("plain2 plain1 plain1", "board/box_1")]
    [InlineData("painted1 plain2 painted1", "board/box_painted")]
    public void TheTargetShowsTheBoxesThatLieOnTheBoard(string boxes, string picture)
    {
        using BoardStage stage = new("rgbr");
        foreach ((int column, string box) in boxes.Split(' ').Index())
            BoardStage.Put(0, column, new()
            {
                m_type = GameElementBase.ElementType.Box,
                m_BoxLevel = (BoxModel.BoxLevels)(box[^1] - '0'),
                m_containerColour = box.StartsWith("painted", StringComparison.Ordinal) ? GameElementColor.Color.Red : GameElementColor.Color.None,
            });
        Assert.Equal(picture, new LayeredTarget(TargetBase.Type.Box, 1, "Box").Icon!.Path);
    }

    [Fact]
    public void ACarpetUnderAPaintedBoxIsShownAsACarpet()
    {
        GameFieldDescription level = BoardStage.Describe("rgbr");
        level.m_Cells![0] = level.m_Cells[0] with { m_CarpetDescription = new() { m_Level = CarpetModel.CarpetLevels.Level1 } };
        using BoardStage stage = new(level);
        BoardStage.Put(0, 0, new() { m_type = GameElementBase.ElementType.Box, m_BoxLevel = BoxModel.BoxLevels.Level1, m_containerColour = GameElementColor.Color.Red });
        Assert.Equal("board/carpet_1", new LayeredTarget(TargetBase.Type.Carpet, 1, "Carpet").Icon?.Path);
    }

    [Theory]
    [InlineData(TargetBase.Type.Balloon, 1, "match3.targets.descriptions.balloon.one")]
    [InlineData(TargetBase.Type.Balloon, 2, "match3.targets.descriptions.balloon.small")]
    [InlineData(TargetBase.Type.Bear, 1, "match3.targets.descriptions.bear.small")]
    public void OneBalloonIsAskedForAsOne(TargetBase.Type type, int quantity, string term)
    {
        using BoardStage stage = new("rgb");
        Assert.Equal(term, new TargetBase(type, quantity, "").SmallDescription);
    }
}
