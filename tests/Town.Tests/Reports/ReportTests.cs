using Citizens;
using Game;
using Game.Cutscenes;
using MatchGame;
using Quarrowfall.Check;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Reports;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Leaderboards;
using Quarrowfall.Town.Ui.Rewards;
using Quests;
using static Game.DecorationsInStore;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Reports;

/// <summary>Somebody plays all that is reported; what the game has written down is held against the catalogue.</summary>
public sealed class ReportTests : PlayedGame
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static MapObjectsController Things => Map.Instance!.MapObjectsController;

    [Fact]
    public void EverythingOfTheCatalogueIsReportedAndNothingElse()
    {
        Host.Run(4);

        // Nothing is left to celebrate.
        State.Player.HighestPrestigeRank = 9;
        EndChapter();
        PlayLevels();
        StartAfterStory();
        Tutorial.CompleteAllTutorials();
        GoShopping();
        Arrange();
        HelpSomebody();
        WinFair();
        CompareTowns();

        string[] lines = [.. ReportFile.Lines];
        string[] unknown = [.. lines.Where(static line => ReportCatalogue.Find(line).Length == 0)];
        ReportCatalogue.Row[] unsent = [.. ReportCatalogue.Rows.Except(lines.SelectMany(ReportCatalogue.Find))];
        Assert.True(unknown.Length == 0, $"The catalogue doesn't know:\n{string.Join('\n', unknown)}");
        Assert.True(unsent.Length == 0, $"Nobody has reported:\n{string.Join('\n', unsent.AsEnumerable())}");
    }

    private void EndChapter()
    {
        Tutorial.CompleteSomeTutorials(Tutorial.Type.RestoreAllDecoration);
        StoryPlayer.FinishQuests(Story.Config.Puzzles[0].Quests.Count - 1);
        Start();
        for (int half = 0; half < 600 && !Story.IsPuzzleComplete(Story.Config.Puzzles[0].ID); half++)
            StoryPlayer.PlayOn(Host);
        OpenTown.WaitFor(Host);
    }

    /// <summary>One is won; the game asks what it may remind of; the next level begins right after it and is lost.</summary>
    private void PlayLevels()
    {
        CfgWinCounterEvent.Instance.HoldNow();
        LguiHud.Current!.PlayQuests();
        Begin();
        Buy(LocalPublisher.Answer.Accept);
        GameControllerBase.Instance.ForceWinMatchGame();
        Wait("SarvikM3GameCompleteWindow");
        Host.Run(5);
        Press("continue");
        Wait("SarvikM3RewardGameWindow", () => Press("skip"));
        DialogsManager.GetWindowReference<M3RewardGameWindow>("SarvikM3RewardGameWindow", "Match3/")!.RunNextLevelClick();
        Wait("M3LocalPushWindow");
        Press("done");
        Host.Run(8);
        Begin();
        GameControllerBase.Instance.MakeTurn();
        GameControllerBase.Instance.ClearTurns();
        Wait("SarvikM3GameLostWindow");
    }

    private void Begin()
    {
        Wait("M3GameTaskWindow");
        Press("play");
        Host.Run(4);
        GameControllerBase.TutorialController.Clear();
    }

    private void GoShopping()
    {
        Buy(LocalPublisher.Answer.Accept);
        Buy(LocalPublisher.Answer.Refuse);

        // The game ended before it was paid; the next start asks how it stands.
        UncheckPayOrder unpaid = new("12", CoinsSettings.Instance.Products[0].Id, GameClock.Current.Now);
        new UserBehavior(State.Player).AddUncheckOrder(unpaid);
        Host.World.Post(() => _ = SarvikAdapter.CheckPay(unpaid));
        Host.Run(1);
        Look("HealthCompleteWindow");
        Look("QuestWindow");
        State.Player.PremiumCurrency = 5000;
        State.Player.Energy.ChangeEnergy(1);
        Look("SarvikHealthInProgressWindow", "refill");
        DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow").Hide();
        State.Player.PremiumCurrency = 5000;
        Look("SarvikCoinsShopWindow");
        Look("CurrencyShopWindow");
        Look("CurrencyShopWindow", "buy");
        State.Player.PremiumCurrency = 0;
        Look("CurrencyShopWindow", "buy");
        Leave("NoCoinsWindow");
        Leave("CurrencyShopWindow");
        State.Player.PremiumCurrency = 5000;
        Player.Store.NoGameCurrencyWindow.Show(50);
        Host.Run(1);
        DialogsManager.GetWindowReference<Player.Store.NoGameCurrencyWindow>("NoGameCurrencyWindow")!.OnBuyBtnClick();
        Host.Run(1);
    }

    private void Buy(LocalPublisher.Answer answer)
    {
        ((LocalPublisher)Services.Publisher).Answers = answer;
        Host.World.Post(static () => _ = SarvikAdapter.Pay(CoinsSettings.Instance.Products.MinBy(static product => product.Price)!));
        Host.Run(1);
    }

    private void Arrange()
    {
        State.Player.GameCurrency = 5000;
        State.Player.DecorationsInStore.AddInStore(StoreType.Gift, "d_well");
        Look(DecorationsWindow.WindowName);
        Place(ShopTab.Trees);
        Place(ShopTab.Event);
        MapObject well = Things.FindExistingObject("d_well")!;
        Things.Select(well);
        Host.Run(1);
        Press("to_stock");
        Host.Run(1);
        Place(ShopTab.Stock);
        State.Player.GameCurrency = State.Player.PremiumCurrency = 50_000;
        Exchange("d_bench");
        Exchange("d_flowers_red");
        Things.Select(Things.FindExistingObject("stone1")!);
        Host.Run(1);
        Press("clear");
        Host.Run(1);
        State.Player.GameCurrency = 0;
        DecorationsWindow.Open(ShopTab.Trees);
        Host.Run(1);
        Press("too_dear");
        Host.Run(1);
        DialogsManager.GetWindowFSMLumoUI("NoGameCurrencyWindow").Hide();
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
        State.Player.GameCurrency = 5000;
        Things.Build(Map.Instance!.MapBuildingProcessController.Start("d_fountain")!);

        MapObject mill = Things.FindExistingObject("b_windPower")!;
        mill.SetActiveLevel(1);
        Host.Run(5);
        Host.World.Clock.Rest(8 * 3600);
        Host.Run(1);
        World.Current.FindAll<PrizeBuilding>().First(static garden => garden.IsReadyToDrop).DropPrize();
        CutsceneCaller.Run(Map.Instance, new BuildingDescription("d_bench") { PremiumCoinsCount = 3, Position = new(48, 52) }, TerritoryDescription.None, static () => { });
        Host.Run(6);
    }

    /// <summary>For the first thing that it can become.</summary>
    private void Exchange(string thing)
    {
        Things.Select(Things.FindExistingObject(thing)!);
        Host.Run(1);
        World.Current.FindAll<FormButton>().Last().Object.Get<Button>()!.Press();
        Host.Run(6);
    }

    private void Place(ShopTab tab)
    {
        DecorationsWindow.Open(tab);
        Host.Run(1);
        DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!.FirstToBuy!.Object.Get<Button>()!.Press();
        Host.Run(1);
        Things.Build(Things.MovingObject!);
        Host.Run(1);
    }

    private void HelpSomebody()
    {
        new DailyController(State.Player).TakeReward();
        State.Player.Energy.ChangeEnergy(2);
        CharacterHelpDesireDescription request = CharacterHelpDesiresConfig.Instance.AllList[0];
        CharacterHelpDesire desire = new(request, request.Needs.First());
        CharacterHelpDesireInfoWindow.Show(desire, World.Current.Find<CharacterHelpDesiresManager>()!);
        Host.Run(1);
        Press("close");
        Host.Run(1);
        CharacterHelpDesireInfoWindow.Show(desire, World.Current.Find<CharacterHelpDesiresManager>()!);
        Host.Run(1);
        Press("give");
        Host.Run(1);
    }

    private void WinFair()
    {
        OpenTown.WaitFor(Host);
        GameEventModel fair = Story.Events.ActualEvent.Single();
        Story.Events.CompleteLevels();
        new GameEventsState(State.Player).AddCompletedDialog(fair.EventId);
        Story.Events.OnEventButtonClick(fair);
        Host.Run(1);
        DialogsManager.GetWindowReference<EventWindow>(EventWindow.WindowName)!.OnTakeClick();
        Host.Run(7);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(4);
        CutSceneManager.Instance.ForceStopDialog();
        Host.Run(2);
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
        OpenTown.WaitFor(Host);
    }

    private void CompareTowns()
    {
        Services.Server = new TwoTowns();
        Look(LeaderboardWindow.WindowName);
        for (int row = 1; row <= 2; row++)
        {
            DialogsManager.GetWindowFSMLumoUI(LeaderboardWindow.WindowName).Show();
            Host.Run(1);
            DialogsManager.GetWindowFSMLumoUI(LeaderboardWindow.WindowName).Object.FindDeep("towns")!.Node.Child(row).Object.Get<Button>()!.Press();
            Host.Run(1);
        }
        OpenTown.WaitFor(Host);
    }

    private sealed class TwoTowns : NoServer
    {
        public override bool IsThere => true;

        public override Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard() =>
            Task.FromResult<IReadOnlyList<LeaderboardItem>>([new(State.Player.GameId, "Own", 1, 1, 9, 0), new("other", "Other", 1, 2, 8, 0)]);

        public override Task<ServerGameState> GetGameState(string gameId) => Task.FromResult(new ServerGameState(1.7e9, "", [], []));
    }

    private void Leave(string window)
    {
        Assert.True(DialogsManager.IsWindowActive(window), $"{window} isn't there.");
        Press("close");
        Host.Run(1);
    }

    /// <summary>Opens a window and leaves it, by its close button or another one.</summary>
    private void Look(string window, string leave = "close")
    {
        DialogsManager.GetWindowFSMLumoUI(window).Show();
        Host.Run(1);
        Press(leave);
        Host.Run(1);
    }

    private void Wait(string window, Action? push = null)
    {
        for (int half = 0; !DialogsManager.IsWindowActive(window); half++)
        {
            Assert.True(half < 80, $"{window} doesn't come.");
            Host.Run(0.5);
            if (half == 10)
                push?.Invoke();
        }
        Host.Run(1);
    }

    private void Press(string name) => Finger.Press(Host, World.Current.FindAll<Button>().Last(button => button.Object.Name == name).Object);
}
