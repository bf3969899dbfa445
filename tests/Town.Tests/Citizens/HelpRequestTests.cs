using Citizens;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Citizens;

/// <summary>People who ask for something, and pay with a life.</summary>
public sealed class HelpRequestTests : PlayedGame
{
    public HelpRequestTests()
    {
        Host.Run(4);
        PuzzleQuest[] won = [.. GameQuestsSingleton.Instance.QuestsManager.Config.Quests.Take(3)];
        Table chapter = new() { ["__puzzle"] = "loc00" };
        foreach (PuzzleQuest quest in won)
            chapter[quest.ID] = "1";
        State.Player.UsedQuests = new() { ["__current"] = chapter };
        State.Player.Energy.ChangeEnergy(2);
        State.Player.Save(force: true);
        StartInTown();
    }

    private static PopupDesireTouch[] Bubbles => [.. World.Current.FindAll<PopupDesireTouch>().Where(static bubble => bubble.IsShown)];

    private void WaitForRequest()
    {
        for (int second = 0; second < 200 && Bubbles.Length == 0; second++)
            Host.Run(1);
        Assert.NotEmpty(Bubbles);
    }

    /// <summary>Gives whatever the window offers, from the left on, until the bubble is gone.</summary>
    [Fact]
    public void TheRightThingBringsALifeAndEveryAnswerCostsItsDust()
    {
        WaitForRequest();
        int lives = State.Player.Energy.GetCurrentEnergy(), dust = State.Player.GameCurrency, paid = 0;
        for (int answer = 1; Bubbles.Length > 0; answer++)
        {
            Assert.Equal(lives, State.Player.Energy.GetCurrentEnergy());
            ((IPointerClick)Bubbles[0]).OnPointerClick(null!);
            Host.Run(1);
            SceneObject item = DialogsManager.GetWindowFSMLumoUI("CharacterHelpDesireInfoWindow").Object.GetAllInChildren<CharacterHelpDesireSolutionItem>()[answer].Object;
            paid += int.Parse(item.Find("give/price/number")!.Get<Label>()!.Text);
            item.Find("give")!.Get<Button>()!.Press();

            // The camera flies to whoever replies, and only then he wishes on. Whoever has got the right thing thanks before the life comes.
            bool hasReplied = false, hasFlown = false;
            for (double left = 7; left > 0; left -= 0.1)
            {
                Host.Run(0.1);
                hasReplied |= World.Current.FindAll<ScenarioCitizen>().Exists(static citizen => citizen.Talk.IsTalking);
                hasFlown |= FlyingPrize.Sky.Children.Any();
                Assert.True(hasReplied || !hasFlown);
                Assert.True(hasFlown || LguiHud.Current!.m_LifeAreaButton.Object.FindDeep("count")!.Get<Label>()!.Text == $"{lives}");
            }
        }
        Assert.Equal((lives + 1, dust - paid), (State.Player.Energy.GetCurrentEnergy(), State.Player.GameCurrency));
    }

    /// <summary>Otherwise the buttons of what he had chosen would wait for him behind the window.</summary>
    [Fact]
    public void ATapOnARequestLetsGoOfWhatIsSelected()
    {
        WaitForRequest();
        MapObjectsController things = Map.Instance!.MapObjectsController;
        things.Select(things.FindExistingObject("b_playerHouse")!);
        Host.Run(1);
        ((IPointerClick)Bubbles[0]).OnPointerClick(null!);
        Host.Run(1);
        Assert.True(DialogsManager.IsWindowActive("CharacterHelpDesireInfoWindow"));
        Assert.Null(things.SelectedObject);
    }

    /// <summary>The player has a life less when he opens the window than when he answers.</summary>
    [Fact]
    public void NothingIsPaidWhileLivesAreFull()
    {
        WaitForRequest();
        int dust = State.Player.GameCurrency;
        ((IPointerClick)Bubbles[0]).OnPointerClick(null!);
        Host.Run(1);
        State.Player.Energy.ChangeEnergy(5);
        foreach (CharacterHelpDesireSolutionItem item in DialogsManager.GetWindowFSMLumoUI("CharacterHelpDesireInfoWindow").Object.GetAllInChildren<CharacterHelpDesireSolutionItem>().Skip(1))
            item.Object.Find("give")!.Get<Button>()!.Press();
        Host.Run(1);
        Assert.Equal(dust, State.Player.GameCurrency);
        Assert.True(DialogsManager.IsWindowActive("HealthCompleteWindow"));
        DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow").Hide();
        State.Player.Energy.ChangeEnergy(4);
        Host.Run(2);
        Assert.NotEmpty(Bubbles);
    }

    [Fact]
    public void ARequestMakesWayForAQuestOfTheSamePerson()
    {
        WaitForRequest();
        int dust = State.Player.GameCurrency;
        CitizenQuest giver = World.Current.FindAll<ScenarioCitizen>().Single(static citizen => citizen.Object.GetInChildren<PopupDesireTouch>() is { } bubble && bubble == Bubbles[0]).Get<CitizenQuest>()!;
        giver.PrepareQuestTouchActivation(static () => { }, isQuestComplete: true, 1, 1);
        Host.Run(2);
        Assert.Empty(Bubbles);
        Assert.Equal((true, dust), (giver.PopupQuestTouchInstance.IsShown, State.Player.GameCurrency));
    }

    [Fact]
    public void ARequestSurvivesTheGamesEndAndHidesWhileLivesAreFull()
    {
        WaitForRequest();
        StartInTown();
        Host.Run(2);
        Assert.NotEmpty(Bubbles);
        State.Player.Energy.ChangeEnergy(5);
        Host.Run(1);
        Assert.Empty(Bubbles);
        State.Player.Energy.ChangeEnergy(4);
        Host.Run(1);
        Assert.NotEmpty(Bubbles);
    }

    /// <summary>Each request makes the pauses longer, until the player stays away for some hours.</summary>
    [Fact]
    public void PausesAreShortAgainForWhoeverComesBack()
    {
        WaitForRequest();
        StartInTown();
        Assert.NotEqual(CharacterHelpDesiresConfig.Instance.TimeRange.Min, State.Player.HelpDesires.Get("curGenTimeRangeMin", 0f));
        StartInTown(TimeSpan.FromHours(5));
        Assert.Equal(CharacterHelpDesiresConfig.Instance.TimeRange.Min, State.Player.HelpDesires.Get("curGenTimeRangeMin", 0f));
    }

    /// <summary>Three are the most that may ask at a time. These can't be seen: two aren't in the town, and nothing around the third one's house is free.</summary>
    [Fact]
    public void WhoeverCantBeMetKeepsNobodyFromAsking()
    {
        CitizenName[] hidden = [CitizenName.Fisher, CitizenName.Jeweler, CitizenName.GirlAssistant];
        State.Player.HelpDesires = new()
        {
            ["desires"] = hidden.Select(static name => CharacterHelpDesiresConfig.Instance.AllList.First(request => request.Character == name))
                .Select(static request => (object?)new Table { ["id"] = request.Id, ["need"] = request.Needs.First().TaskLocalizationId }).ToList(),
        };
        State.Player.Save(force: true);
        StartInTown();
        CitizensSpawner people = World.Current.FindAll<SpecialCitizensController>()[0].Citizens;
        ScenarioCitizen poppy = people.GetCitizen(CitizenName.GirlAssistant)!;
        while (!poppy.MoveModel.IsInside)
            Host.Run(0.5);
        foreach (NavCell cell in poppy.MoveModel.Cell.Around(20))
            people.Ground.Take(cell);
        WaitForRequest();
        Assert.True(poppy.MoveModel.IsInside);
    }

    /// <summary>Two forms of old saves, and one of a later version.</summary>
    [Theory]
    [InlineData("1.0", true, true)]
    [InlineData("2.0", true, false)]
    [InlineData(null, false, true)]
    public void OpenRequestsAreReadFromOldSaves(string? version, bool isWhole, bool isKept)
    {
        CharacterHelpDesireDescription request = CharacterHelpDesiresConfig.Instance.AllList.First(static request => request.Character == CitizenName.GirlAssistant);
        CharacterHelpDesireSolutionDescription right = request.Needs.Last();
        Table record = new() { ["id"] = request.Id };
        if (isWhole)
        {
            record["character"] = (int)request.Character;
            record["wrongAnswer"] = request.WrongAnswerLocalizationId;
            record["solutions"] = (List<object?>)[new Table { ["taskLocalization"] = right.TaskLocalizationId, ["icon"] = right.IconTextureName, ["price"] = 7, ["type"] = 2, ["answer"] = right.AnswerLocalizationId }];
            record["state"] = 1;
        }
        else
        {
            record["need"] = right.TaskLocalizationId;
        }
        Table saved = new() { ["desires"] = (List<object?>)[record], ["nextGenTime"] = State.Player.RealTime + 9000 };
        if (version is not null)
            saved["version"] = version;
        State.Player.HelpDesires = saved;
        State.Player.Save(force: true);
        StartInTown();
        Host.Run(2);

        // Whoever is at home shows it when he comes out.
        for (int half = 0; half < 60 && isKept && Bubbles.Length == 0; half++)
            Host.Run(0.5);
        Assert.Equal(isKept ? 1 : 0, Bubbles.Length);
    }
}
