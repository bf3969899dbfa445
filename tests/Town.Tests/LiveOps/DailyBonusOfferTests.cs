using Game;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.LiveOps;

public sealed class DailyBonusOfferTests : PlayedGame
{
    private static bool IsOffered => DialogsManager.IsWindowActive(DailyBonusWindow.WindowName);

    /// <summary>Its window would take the thing out of the player's hand.</summary>
    [Fact]
    public void TheBonusWaitsUntilThePlayersHandIsEmpty()
    {
        StartAfterStory();
        Tutorial.CompleteAllTutorials();
        State.Player.Save(force: true);
        Start();
        while (Map.Instance == null || !Map.Instance.Loaded)
            Host.Run(0.1);
        MapObjectsController objects = Map.Instance!.MapObjectsController;
        objects.AddObject("d_lantern", new Cell(45, 45), 1, isNew: true);
        Host.Run(5);
        Assert.False(IsOffered);
        objects.UnmoveCurrent();
        Host.Run(3);
        Assert.True(IsOffered);

        // Whoever plays over midnight is offered the next one.
        new DailyController(State.Player).TakeReward();
        DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Hide();
        Host.Run(5);
        Assert.False(IsOffered);
        OpenTown.ClosePopups();
        Host.World.Clock.Rest(86400);
        Host.Run(8);
        Assert.Equal((true, 1), (IsOffered, Highlighted));

        // While the machine sleeps for days with the window open, the row begins anew.
        Host.World.Clock.Rest(3 * 86400);
        Host.Run(0.1);
        Assert.Equal(0, Highlighted);
    }

    /// <summary>The shop, about which the player still hears something, can wait; and whoever has closed the first bonus without taking it isn't asked again at once.</summary>
    [Fact]
    public void EachDayAsksOnceWhateverIsStillToBeTaught()
    {
        Host.Run(4);
        Tutorial.CompleteSomeTutorials(Tutorial.Type.FirstQuestNew, Tutorial.Type.Puzzle, Tutorial.Type.SecondQuestNew);
        StoryPlayer.FinishQuests(3);
        Start();
        CloseOffer();
        Host.World.Clock.Rest(86400);
        CloseOffer();
        Assert.Equal(0, new DailyController(State.Player).CurrentDay);

        void CloseOffer()
        {
            for (int half = 0; half < 80 && !IsOffered; half++)
            {
                Host.Run(0.5);
                if (Stage.Current.IsSpeaking)
                    CutSceneManager.Instance.ShowNextDialogBox();
            }
            Assert.True(IsOffered);
            Host.Run(2);
            DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Hide();
            Host.Run(4);
            Assert.False(IsOffered);
        }
    }

    private int Highlighted => Host.World.FindAll<DayParam>().Select(static card => card.Object.Find("today")!.IsActive).ToList().IndexOf(true);

    /// <summary>Today's card still swings while whoever was quick is already on his way to the board.</summary>
    [Fact]
    public void NothingOfItsWindowOutlivesIt()
    {
        StartAfterStory();
        List<string> warnings = [];
        Action<string, string, LogKind> note = (message, _, kind) => warnings.AddRange(kind == LogKind.Warning ? [message] : []);
        Log.IsOn = true;
        Log.Written += note;
        DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show();
        Host.Run(1);
        DialogsManager.DestroyAllWindows();
        Host.Run(2);
        Log.Written -= note;
        Assert.Empty(warnings);
    }
}
