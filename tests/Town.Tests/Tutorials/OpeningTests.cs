using Citizens;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Reports;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Tutorials;

/// <summary>A new player sees how the town was and how it was broken, before the story begins.</summary>
public sealed class OpeningTests() : PlayedGame(withOpening: true)
{
    /// <summary>The step of the opening in which he speaks.</summary>
    private const string Warlock = "40";

    private static bool IsBakeryWhole => Map.Instance != null && Map.Instance.HighestLevelOf("b_bakery") > 0;

    private static int TimesTold(string step) => ReportFile.Lines.Count(line => line.Contains($"{{\"20\":\"{step}\"}}", StringComparison.Ordinal));

    private void ListenUntil(Func<bool> condition)
    {
        for (int half = 0; !condition(); half++)
        {
            Assert.True(half < 200, "The opening doesn't come to its end.");
            Host.Run(0.5);
            if (Stage.Current.IsSpeaking)
                CutSceneManager.Instance.ShowNextDialogBox();
        }
    }

    [Fact]
    public void TheOldTownIsOnlyShownAndThePlayersIsKept()
    {
        ListenUntil(static () => IsBakeryWhole);
        Assert.True(Tutorial.IsTutorialActive(Tutorial.Type.MapFlashback));
        Map.Instance!.SetDirty();
        Map.Instance.Save();
        ListenUntil(static () => GameQuestsSingleton.Instance.QuestsManager.Phase == StoryPhase.Played);
        Host.Run(1);
        Assert.Equal((false, false, 0), (IsBakeryWhole, Stage.Current.AreTouchesHeld, State.Player.Map.List("objects").OfType<Table>().Single(static thing => thing.Text("identifier") == "b_bakery").Int("level", 1)));
        Assert.Equal([20, 21], State.Player.Tutorials);
    }

    /// <summary>When the clouds open over the old town nobody has to be brought to the dance.</summary>
    [Fact]
    public void EverybodyDancesAlreadyWhenTheOldTownIsSeen()
    {
        ListenUntil(static () => IsBakeryWhole && Main.Instance.synchronizer.CloudsTransition!.AreMovingOut);
        CitizensSpawner people = Map.Instance!.Get<SpecialCitizensController>()!.Citizens;
        NavCell[] places = [.. people.Citizens.Select(static dancer => dancer.MoveModel.Cell)];
        while (!Stage.Current.IsSpeaking)
            Host.Run(0.5);
        Assert.Equal(places, people.Citizens.Select(static dancer => dancer.MoveModel.Cell));
        Assert.DoesNotContain(people.Citizens, static dancer => dancer.MoveModel.IsInside);
    }

    /// <summary>Not only around the houses: the orchard and the pond lie far from any.</summary>
    [Fact]
    public void EverythingIsWholeAndColouredUntilTheCurseComes()
    {
        ListenUntil(static () => IsBakeryWhole);
        Assert.Equal((1, false), Look());
        ListenUntil(static () => !IsBakeryWhole);
        Assert.Equal((0, true), Look());

        static (float, bool) Look() => (Map.Instance!.MapObjectsController.Objects.Min(static thing => Map.Instance.Colours.ColourOf(thing)),
            Map.Instance.MapObjectsController.Objects.Any(static thing => thing.broken));
    }

    /// <summary>The game dies after the step with this number, in the old town.</summary>
    [Theory]
    [InlineData("10")]
    [InlineData(Warlock)]
    public void AfterASuddenEndEverybodyMeetsTheWarlockAndOnlyOnce(string last)
    {
        ListenUntil(() => TimesTold(last) > 0 && IsBakeryWhole);
        Start();
        ListenUntil(static () => Tutorial.IsTutorialActive(Tutorial.Type.FirstQuestNew));
        Assert.Equal((1, false), (TimesTold(Warlock), IsBakeryWhole));
    }

    /// <summary>Whoever goes on with a saved game that is further isn't told there how it begins.</summary>
    [Fact]
    public void NoLessonGoesAlongIntoAnotherSavedGame()
    {
        ListenUntil(static () => GameQuestsSingleton.Instance.QuestsManager.Phase == StoryPhase.Played);
        Tutorial.SkipTutorial();
        Host.Run(1);
        Assert.True(Tutorial.IsTutorialActive(Tutorial.Type.Puzzle));
        Main.Instance.synchronizer.ShowSync(Tutorial.CompleteAllTutorials);
        Host.Run(1);
        OpenTown.WaitFor(Host);
        Assert.False(Tutorial.IsTutorialActive());
    }
}
