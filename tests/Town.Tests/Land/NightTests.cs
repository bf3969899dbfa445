using Quarrowfall.Engine.Audio;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Ui.Dialogues;
using Game.Cutscenes;
using Quests;

namespace Quarrowfall.Town.Tests.Land;

public sealed class NightTests : PlayedTown
{
    private static Night Night => Place.Object.GetInChildren<Night>()!;

    /// <summary>Nothing is saved about it: it follows from what stands in the town.</summary>
    [Fact]
    public void ItIsNightFromTheHourInWhichTheSphereGlowsUntilTheHillWakes()
    {
        Cell place = new(68, 55);
        Place.BuildReward("b_magicSphere", place, 1);
        Host.Run(1);
        Assert.Equal((false, "Map"), (Night.IsNight, Sound.Music));
        Place.BuildReward("b_magicSphere", place, 2);
        Assert.Equal((true, "Night"), (Night.IsNight, Sound.Music));
        ComeBack();
        Host.Run(1);
        Assert.True(Night.IsNight);

        Place.MapObjectsController.FindExistingObject("b_dragonHill")!.SetActiveLevel(1);
        int woken = 0;
        CutsceneCaller.RunScene(Place, "s04", () => woken++);
        Host.Run(4);
        Assert.Equal((0, 1), (woken, Place.HighestLevelOf("b_dragonHill")));
        Host.Run(4);
        Assert.Equal((1, 2, false, "Map"), (woken, Place.HighestLevelOf("b_dragonHill"), Night.IsNight, Sound.Music));
    }

    /// <summary>A star with a wish on it falls out of it, and it stays as long as people speak of that. Nobody sees it before the story has told of it.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void ItComesBackWithAWish(int hill, bool isDark)
    {
        Place.MapObjectsController.FindExistingObject("b_dragonHill")!.SetActiveLevel(hill);
        GameQuestsSingleton.Instance.QuestsManager.Finisher.StartFinisher();
        Host.Run(20);
        Assert.Equal((true, isDark, isDark ? "Night" : "Map"), (Stage.Current.IsSpeaking, Night.LocalBounds != default, Sound.Music));
        CutSceneManager.Instance.ForceStopDialog();
        Host.Run(5);
        Assert.Equal((default, "Map"), (Night.LocalBounds, Sound.Music));
    }
}
