using Game;
using MatchGame;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.Ui.Hud;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Tutorials;

/// <summary>The first chapter on four days, by players who want to get on and follow no hint. They differ in how long they look at their town before they press "Play".</summary>
public sealed class FirstDaysTests(ITestOutputHelper output) : PlayedGame
{
    private const int Days = 4, PressesADay = 8, LevelsAVisit = 2;
    private const double Look = 0.25, LongestDay = 1500, BubbleTime = 0.75;

    private readonly Dictionary<string, int[]> heard = [];
    private readonly int[] bonuses = new int[Days];
    private readonly double[] ready = new double[Days], bubbles = new double[Days];
    private string said = "";
    private int day, presses;
    private double inTown;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private static Synchronizer Ways => Main.Instance.synchronizer;

    [Theory]
    [InlineData(2)]
    [InlineData(7)]
    [InlineData(20)]
    public void NobodyMissesWhatEachDayBringsOrHearsTheSameAgainAndAgain(double patience)
    {
        for (day = 0; day < Days; day++)
        {
            if (day > 0)
                Start(TimeSpan.FromHours(25 * day));
            presses = 0;
            for (double left = LongestDay; presses < PressesADay && left > 0; left -= Look)
                GoOn(patience);
            State.Player.Save(force: true);
        }
        foreach ((string words, int[] times) in heard)
            output.WriteLine($"{string.Join(' ', times)}  {words}");
        Assert.DoesNotContain(heard, static hint => hint.Value.Max() > 3 || hint.Value.Count(static times => times > 0) > 2);

        // It is taught in the third quest.
        Assert.Equal([0, 1, 1, 1], bonuses);
        for (day = 0; day < Days; day++)
            Assert.InRange(ready[day] - bubbles[day], 0, PressesADay * BubbleTime);
    }

    private void GoOn(double patience)
    {
        for (double left = Look; left > 0; left -= 1 / 60.0)
        {
            Host.Step();
            Listen();
        }

        // Nothing is sold to him before he knows what it is good for.
        Assert.False(DialogsManager.IsWindowActive(CoinsIconLumoUI.WindowName));
        if (GameController.IsActiceMatchGame)
        {
            if (!Ways.IsSynchronizeStarted && Ways.CaseTransition!.State == CaseTransition.CaseState.Hidden)
                Win();
        }
        else if (DialogsManager.IsWindowActive(DailyBonusWindow.WindowName) && new DailyController(State.Player).IsDue)
        {
            Host.Run(patience / 2);
            DialogsManager.GetWindowReference<DailyBonusWindow>(DailyBonusWindow.WindowName)!.Take();
            bonuses[day]++;
        }
        else if (Stage.Current.IsFree)
        {
            LookAround();
            if (inTown < patience)
                return;
            inTown = 0;
            presses++;
            LguiHud.Current!.PlayQuests();
        }
        else
        {
            StoryPlayer.GoOn();
        }
    }

    private void LookAround()
    {
        inTown += Look;

        // Who can buy things for dust sees how much he has.
        Assert.True(LguiHud.ShowDustArea(isAlien: false) || !LguiHud.Current!.m_BuildingsStoreButton.Object.IsActive);
        MapObject[] done = [.. Host.World.FindAll<PrizeBuilding>().Where(static building => building.IsWorking && building.IsReadyToDrop).Select(static building => building.Get<MapObject>()!)];
        ready[day] += done.Length > 0 ? Look : 0;
        bubbles[day] += done.Any(static house => house.Popups.IsPopupVisible<InformerGarden>()) ? Look : 0;
    }

    private void Listen()
    {
        string words = Tutorial.Instance != null && Tutorial.Instance.message.Object is { IsActiveInScene: true } speaker
            ? speaker.GetAllInChildren<Label>(false).Single(static label => label.Object.Name == "words").Text : "";
        if (words != "" && words != said)
        {
            if (!heard.TryGetValue(words, out int[]? times))
                heard[words] = times = new int[Days];
            times[day]++;
        }
        said = words;
    }

    private static void Win()
    {
        Match3ResultAdapter.ClearData();
        foreach (QuestLevel level in Story.CurrentQuest!.Levels.Where(static level => !level.IsDone).Take(LevelsAVisit))
            Match3ResultAdapter.SendLevelResult(new(level.ID, 1, StoryPlayer.DustOfLevel, level.Stars), QuestType.PlayLine, 0, "");
        Match3ResultAdapter.ExitFromMatch();
        Ways.SwitchToTown();
    }
}
