using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Match3.Tests.Level;

public sealed class SceneryTests
{
    private static SceneObject Part(string name) => GameControllerBase.ScreenShotController.Object.FindDeep(name)!;

    /// <summary>The picture of one level must not stay for the next.</summary>
    [Fact]
    public void OnlyLevelsOfAnEventAreDressedUp()
    {
        using LevelStage stage = new();
        foreach (QuestType type in (QuestType[])[QuestType.GameEvent, QuestType.PlayLine])
        {
            stage.Open(new(LevelStage.Name) { QuestType = type, LevelIndex = 1 });
            Assert.True(Part("scenery").IsActive);
            stage.Look();
            stage.Run(0.5);
            Assert.Equal((type == QuestType.GameEvent, true, false), (Part("fair").IsActive, Part("picture").IsActive, Part("scenery").IsActive));
            Assert.NotNull(Part("picture").Get<Image>()!.Sprite);
            LevelStage.Level.OnBackToTownClick();
            stage.Run(0.5);
            Assert.Null(Part("picture").Get<Image>()!.Sprite);
        }
        Assert.Empty(stage.Faults);
    }

    /// <summary>As after the machine has slept.</summary>
    [Fact]
    public void WhatTheGraphicsCardHasLostIsTakenAnew()
    {
        using LevelStage stage = new();
        stage.Open();
        foreach (bool isPicture in (bool[])[true, false, true])
        {
            if (isPicture)
                stage.Look();
            else
                Part("picture").Get<Image>()!.Sprite!.Texture!.Dispose();
            stage.Run(0.5);
            Assert.Equal((isPicture, !isPicture), (Part("picture").IsActive, Part("scenery").IsActive));
        }
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void EachChapterHasItsLightAndLeavesItToNoOther()
    {
        using LevelStage stage = new();
        foreach ((string level, string scenery) in ((string, string)[])[("loc02q03_1", "scene_noon"), ("loc05q01_1", "scene_match3"), ("loc03q03_1", "scene_mist")])
        {
            stage.Open(new(level));
            Assert.EndsWith(scenery, Part("scenery").Get<Image>()!.Sprite!.Name, StringComparison.Ordinal);
            LevelStage.Level.OnBackToTownClick();
            stage.Run(0.5);
        }
    }
}
