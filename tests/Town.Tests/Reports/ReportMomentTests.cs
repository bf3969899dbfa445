using Game;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Reports;
using Quests;

namespace Quarrowfall.Town.Tests.Reports;

/// <summary>Whoever counts the reports relies on when they go out.</summary>
public sealed class ReportMomentTests : PlayedTown
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private static int TimesTold(string said) => ReportFile.Lines.Count(line => line.Contains(said, StringComparison.Ordinal));

    [Fact]
    public void AQuestIsReportedWhenItIsToldAndWhenItPaysAndALessonWhenItIsFollowed()
    {
        // He wants the reward before he has the stars.
        ((IPointerClick)Story.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance).OnPointerClick(null!);
        for (int half = 0; half < 400 && Story.CurrentQuest?.ID != "loc00q03"; half++)
            StoryPlayer.PlayOn(Host);
        string[] told = ["""{"Play":{"loc00q01":""", """{"Play":{"loc00q02":""", """{"40":"20"}""", """{"50":"30"}""", """{"70":"20"}"""];
        Assert.Equal([2, 2, 1, 1, 1], told.Select(TimesTold));
    }

    [Fact]
    public void WhoReadsAnOldComicsEndsNoChapter()
    {
        ComicsWindowLGUI.Show(Story.Config.Puzzles[0]);
        Host.Run(1);
        DialogsManager.GetActiveWindow()!.Hide();
        Host.Run(1);
        Assert.Equal(0, TimesTold("comics"));
    }

    [Fact]
    public void APlacedDecorationTellsWhatThePlayerHadBeforeHePaid()
    {
        State.Player.GameCurrency = 500;
        Place.MapObjectsController.Build(Place.MapBuildingProcessController.Start("d_lantern")!);
        Assert.NotEqual(500, State.Player.GameCurrency);
        Assert.Equal(1, TimesTold("""FinishBuildDecorationFromStore":{"gameCoin":500,"""));
    }
}
