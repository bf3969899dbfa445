using Citizens;
using Game.Cutscenes;
using Game;
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Payments;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.Mails;
using Quarrowfall.Town.Ui.Rewards;
using Quests;
using static Game.DecorationsInStore;

namespace Quarrowfall.Town.Tests.SuddenEnds;

/// <summary>Something that the player pays, wins or moves, and that must be saved in one piece. A new one only needs an entry in <see cref="All"/>.</summary>
/// <param name="Look">What the player has of it, as a text.</param>
/// <param name="Before">What <paramref name="Look"/> answers if nothing of it was saved.</param>
/// <param name="After">What it answers if all of it was saved.</param>
internal sealed record Moment(string Name, Action<HeadlessHost> Act, Func<string> Look, string Before, string After)
{
    /// <summary>What the player's state holds when the game starts; usually he has seen the whole story, and nobody disturbs him.</summary>
    public Action Prepare { get; init; } = EndStory;

    /// <summary>The way from the open town to the moment.</summary>
    public Action<HeadlessHost> Lead { get; init; } = static _ => { };

    /// <summary>
    /// The change of the data folder at which the game is ended, if not every one is tried: a file is begun, filled and put in its place.
    /// 0 is the end after the first writing of the player's state, whatever other files change before.
    /// </summary>
    public int End { get; init; }

    private static GameState Player => State.Player;
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static MapObjectsController Things => Map.Instance!.MapObjectsController;
    private static GameEventModel Fair => GameEventsConfig.Instance.Events[0].At(EventClock.Now).ThisTime;

    public static IReadOnlyList<Moment> All { get; } =
    [
        new("a won level comes to the town",
            static _ => Match3ResultAdapter.ExitFromMatch(),
            static () => $"dust {Player.GameCurrency}, stars {Player.QuestStars}, won {Story.CurrentQuest!.DoneLevelsCount}",
            "dust 1070, stars 1, won 1", "dust 1070, stars 1, won 1")
        {
            Prepare = static () => StoryPlayer.FinishQuests(1),
            Lead = static _ => Win(Story.CurrentQuest!.Levels[0].ID, 1, QuestType.PlayLine),
        },
        new("a level is won on the board",
            static host =>
            {
                GameControllerBase.Instance.ForceWinMatchGame();
                host.Run(1);
            },
            static () => $"lives {Player.Energy.GetCurrentEnergy()}, stars {Player.QuestStars}, won {Story.CurrentQuest!.DoneLevelsCount}",
            "lives 4, stars 0, won 0", "lives 5, stars 1, won 1")
        {
            Prepare = static () => StoryPlayer.FinishQuests(1),
            Lead = static host =>
            {
                Story.StartMatch3(Story.CurrentQuest!.Levels[0]);
                host.Run(6);
                DialogsManager.GetWindowFSMLumoUI("M3GameTaskWindow").Object.FindDeep("play")!.Get<Button>()!.Press();
                host.Run(1);
                GameControllerBase.Instance.MakeTurn();
            },
        },
        new("an event's won level comes to the town",
            static _ => Match3ResultAdapter.ExitFromMatch(),
            static () => $"dust {Player.GameCurrency}, won {Fair.Levels.Count(static level => new GameEventsState(Player).IsCompleteLevel(Fair.EventId, level))}",
            "dust 1070, won 1", "dust 1070, won 1")
        {
            Lead = static _ => Win(Fair.Levels[0], 0, QuestType.GameEvent, Fair.EventId),
        },
        new("an event's chest",
            static host =>
            {
                Story.Events.FinishEvent(Fair);
                host.Run(4);
                DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
                host.Run(4);
            },
            static () => $"coins {Player.PremiumCurrency}, carts {Kept(StoreType.Gift, "d_harvest_cart")}, taken {new GameEventsState(Player).IsFinishEvent(Fair.EventId)}",
            "coins 250, carts 0, taken False", "coins 265, carts 1, taken True")
        {
            Lead = static _ => Story.Events.CompleteLevels(),
        },
        new("three mails",
            static _ => new GameMails(Player).TakeAll(),
            static () => $"lives {Player.Energy.GetCurrentEnergy()}, coins {Player.PremiumCurrency}, hammers {Player.BombBonusCount}, mails {new GameMails(Player).Mails.Count}",
            "lives 2, coins 250, hammers 0, mails 3", "lives 3, coins 350, hammers 2, mails 0")
        {
            Lead = static _ =>
            {
                Player.Energy.ChangeEnergy(2);
                Player.BombBonusCount = 0;
                GameMails mails = new(Player);
                mails.AddMail(MailType.AddedLife, "", 1);
                mails.AddMail(MailType.AddedPremiumCurrency, "", 100);
                mails.AddMail(MailType.AddedHammer, "", 2);
            },
        },
        new("a purchase for pocket money",
            static host =>
            {
                ((LocalPublisher)Services.Publisher).Answers = LocalPublisher.Answer.Accept;
                host.World.Post(static async () => await SarvikAdapter.Pay(CoinsSettings.Instance.GetModelById("coins_1")!));
            },
            static () => $"coins {Player.PremiumCurrency}, purse {new Purse().Money}, orders {new UserBehavior(Player).Info.UncheckPayOrders.Count}",
            "coins 250, purse 6, orders 0", "coins 350, purse 0, orders 0")
        {
            // It has shown that the save can be written, the order is there, and the purse is paid from; the goods aren't there yet.
            End = 9,
            Lead = static _ => Assert.Equal(6, new Purse().Money),
        },
        new("a film for a life",
            static host =>
            {
                Services.Publisher = new QuickPublisher();
                host.World.Post(static async () => await AdsHelper.ShowAndroidRewardAd(AdsHelper.Life, static () => Player.Energy.ChangeEnergy(3)));
            },
            static () => $"lives {Player.Energy.GetCurrentEnergy()}, films {new UserBehavior(Player).VideosToday(AdsHelper.Life)}",
            "lives 2, films 0", "lives 3, films 1")
        {
            Lead = static _ => Player.Energy.ChangeEnergy(2),
        },
        new("a decoration goes into the stock",
            static _ => Things.FindExistingObject("d_well")!.Destroyable.StoreObject(),
            LookForWell, "in the town 1, in stock 0", "in the town 0, in stock 1"),
        new("a decoration comes out of the stock",
            static _ => Things.Build(Map.Instance!.MapBuildingProcessController.Start("d_well", StoreType.Stock)!),
            LookForWell, "in the town 0, in stock 1", "in the town 1, in stock 0")
        {
            Lead = static _ => Things.FindExistingObject("d_well")!.Destroyable.StoreObject(),
        },
        new("the thanks for a wish",
            static _ => ((IPointerClick)World.Current.FindAll<PopupDesireTouch>().Single(static bubble => bubble.IsShown)).OnPointerClick(null!),
            static () => $"coins {Player.PremiumCurrency}, wish {((Table)Player.UsedDesires.List("data")[0]!).Int("state")}",
            "coins 250, wish 4", "coins 258, wish 5")
        {
            Prepare = static () =>
            {
                EndStory();
                CharacterDesiresManager.IsOn = true;

                // Every other wish has been given up.
                Player.UsedDesires = new()
                {
                    ["data"] = GameCharacterDesiresConfig.Instance.AllList.Select(static (wish, i) =>
                        (object?)new Table { ["questid"] = wish.QuestId, ["char"] = (int)CitizenName.GirlAssistant, ["rewardtype"] = 1, ["rewardamount"] = 8, ["state"] = i == 0 ? 4 : 7 }).ToList(),
                };
            },

            // She may just be in a house.
            Lead = static host =>
            {
                for (int second = 0; second < 200 && !World.Current.FindAll<PopupDesireTouch>().Exists(static bubble => bubble.IsShown); second++)
                    host.Run(1);
            },
        },
        new("a purchase",
            static _ => Things.Build(Map.Instance!.MapBuildingProcessController.Start("d_sphere")!),
            static () => $"dust {Player.GameCurrency}, spheres {Things.GetBuildingCount("d_sphere")}",
            "dust 1000, spheres 0", "dust 700, spheres 1"),
        new("a wonder of the album",
            static _ =>
            {
                Map.Instance!.MapBuildingProcessController.StartGift("d_carousel", static () => new GameCollectionsManager(Player).AssembleCompositeItem(new("carousel")));
                Things.Build(Things.MovingObject!);
            },
            static () => $"standing {Things.GetBuildingCount("d_carousel")}, had {new GameCollectionsManager(Player).GetBuildingPrizeAmount("d_carousel")}",
            "standing 0, had 0", "standing 1, had 1"),
        new("a better form",
            static _ => Payment.Pay(new() { Cost = 300 }, static () => CutsceneCaller.Run(Map.Instance!, "d_beehive_house", Things.FindExistingObject("d_beehive")!, 0)),
            static () => $"dust {Player.GameCurrency}, hives {Things.GetBuildingCount("d_beehive")}, houses {Things.GetBuildingCount("d_beehive_house")}",
            "dust 1000, hives 3, houses 0", "dust 700, hives 2, houses 1"),
        new("a quest's coins",
            static host =>
            {
                Story.QuestObjectsManager.TakeReward();
                QuestRewardWindow reward = DialogsManager.GetWindowReference<QuestRewardWindow>(QuestRewardWindow.WindowName)!;
                for (int half = 0; half < 20 && !reward.Object.FindDeep("take")!.IsActiveInScene; half++)
                    host.Run(0.5);
                reward.OnGetRewardClick();
                host.Run(2);
            },
            static () => $"coins {Player.PremiumCurrency}, paid {Player.WasCurrentQuestRewarded}",
            "coins 250, paid False", "coins 270, paid True")
        {
            Prepare = static () => Player.UsedQuests = new()
            {
                ["loc00"] = "1", ["__current"] = new Table { ["__puzzle"] = "loc01", ["loc01q01"] = "1", ["loc01q02"] = "1", ["loc01q03"] = "1" },
            },
            Lead = static host =>
            {
                Story.WinQuest();
                host.Run(3);
            },
        },
        new("an upgrade",
            static _ => Payment.Pay(new() { Cost = 1000 }, static () => Cottage.Upgrade.Upgrade(new(CurrencyType.Game, 1000))),
            static () => $"dust {Player.GameCurrency}, working {Cottage.Upgrade.Upgrading}",
            "dust 1000, working False", "dust 0, working True"),
        new("an upgrade is given up",
            static _ => Player.SaveTogether(Cottage.Upgrade.Cancel),
            static () => $"dust {Player.GameCurrency}, working {Cottage.Upgrade.Upgrading}",
            "dust 0, working True", "dust 1000, working False")
        {
            Lead = static _ => Payment.Pay(new() { Cost = 1000 }, static () => Cottage.Upgrade.Upgrade(new(CurrencyType.Game, 1000))),
        },
        new("a reward brings what the player is restoring",
            static host =>
            {
                CutsceneCaller.Run(Map.Instance!, new("b_cottage") { IsUpgrade = true }, TerritoryDescription.None, static () => Player.PremiumCurrency += 10);
                host.Run(4);
            },
            static () => $"dust {Player.GameCurrency}, coins {Player.PremiumCurrency}, level {Cottage.CurrentLevel.level}, working {Cottage.Upgrade.Upgrading}",
            "dust 0, coins 250, level 0, working True", "dust 1000, coins 260, level 1, working False")
        {
            Lead = static _ =>
            {
                Cottage.SetActiveLevel(0);
                Payment.Pay(new() { Cost = 1000 }, static () => Cottage.Upgrade.Upgrade(new(CurrencyType.Game, 1000)));
            },
        },
    ];

    private static MapObject Cottage => Things.FindExistingObject("b_cottage")!;

    private static string LookForWell() => $"in the town {Things.GetBuildingCount("d_well")}, in stock {Kept(StoreType.Stock, "d_well")}";

    private static int Kept(StoreType shelf, string decoration) => Player.DecorationsInStore.GetDecorations(shelf).GetValueOrDefault(decoration);

    private static void EndStory() => Player.UsedQuests = new(Story.Config.Puzzles.Select(static puzzle => KeyValuePair.Create((object)puzzle.ID, (object?)"1")));

    /// <summary>The level is won and stored; the town hasn't heard of it yet. So the player has it, whenever the game ends.</summary>
    private static void Win(string level, int stars, QuestType type, string eventId = "") =>
        Match3ResultAdapter.SendLevelResult(new(level, 1, 70, stars), type, 0, eventId);
}
