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
    public void AQuestMayLeaveItsChaptersLightAndWinterLeavesNoneGreen()
    {
        using LevelStage stage = new();
        Town town = new SceneObject("Town").Add<Town>();
        foreach ((string quest, bool isWinter, string scenery) in ((string, bool, string)[])[
            ("loc03q03", false, "scene_mist"), ("loc03q08", false, "scene_match3"), ("loc03q08", true, "scene_snow"), ("loc05q02", false, "scene_match3")])
        {
            (town.Quest, town.IsWinter) = (quest, isWinter);
            stage.Open();
            Assert.EndsWith(scenery, Part("scenery").Get<Image>()!.Sprite!.Name, StringComparison.Ordinal);
            LevelStage.Level.OnBackToTownClick();
            stage.Run(0.5);
        }
    }

    private sealed class Town : Component, IBoardScene
    {
        public string Quest { get; set; } = "";
        public bool IsWinter { get; set; }

        public string GetQuest(string level) => Quest;

        public void SwitchToTown() => LevelStage.Level.Object.SetActive(false);

        public void RestartMatchGame()
        {
        }

        public LoadMatch3Game? GetNextLevel(LoadMatch3Game level) => null;
    }
}
