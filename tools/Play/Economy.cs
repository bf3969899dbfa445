using System.Globalization;
using Game;
using Game.Cutscenes;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.Daily;
using Quests;

namespace Quarrowfall.Play;

/// <summary>
/// Lets a player of average diligence live through the whole story in the running town, with its real rewards, prices and conditions,
/// and writes down for each chapter what he gets and what he can make of it.
/// </summary>
internal sealed class Economy
{
    // How he plays. Dust is what machine players got on ten levels of each chapter; it differs by half from level to level.
    private const int LevelsADay = 8, LooksADay = 3, DustALevel = 47;

    /// <summary>The part of his dust for which he buys decorations.</summary>
    private const double ForDecorations = 0.15;

    /// <summary>Coins for some more turns in a level that is almost won, for one in how many lost games he pays them, and how many such rescues he keeps the coins for.</summary>
    private const int Rescue = GameConfig.m_oneStepCostFirstPurchase * GameConfig.m_additionStepsAmount, LossesARescue = 3, KeptRescues = 3;

    private const string ChapterPrefix = "loc", BuildingPrefix = "b_";

    private sealed record Purse(double Dust, double Coins)
    {
        public static Purse operator +(Purse one, Purse other) => new(one.Dust + other.Dust, one.Coins + other.Coins);

        public static Purse operator *(Purse one, double times) => new(one.Dust * times, one.Coins * times);

        public static Purse Of(CurrencyType type, double amount) => type == CurrencyType.Game ? new(amount, 0) : new(0, amount);
    }

    private readonly Session session;
    private readonly LevelStakes stakes;
    private readonly Map town = Map.Instance!;
    private readonly GameState player = State.Player;

    /// <summary>The coins of players of each kind, who pay for nothing but rescues.</summary>
    private readonly Dictionary<LevelStakes.Kind, double> purses;

    private readonly List<string> savings =
        ["| Chapter | Levels | Dust in | Upgrades | Decorations | Dust left | Still for sale | Coins in | Dust for coins | Coins left | Prestige | Rank |", "|-|-|-|-|-|-|-|-|-|-|-|-|"];

    private readonly List<string> losses = [$"| Levels of chapter | Easy, middle, hard | {string.Join(" | ", LevelStakes.Kinds.Select(static kind => kind.Name))} | Dearest quest |", "|-|-|-|-|-|-|"];

    private double dust, coins;
    private int rank, levels;

    private Economy(Session session, LevelStakes stakes)
    {
        (this.session, this.stakes) = (session, stakes);
        (dust, coins, rank) = (player.GameCurrency, player.PremiumCurrency, player.PrestigeRank);
        purses = LevelStakes.Kinds.ToDictionary(static kind => kind, _ => coins);
    }

    /// <summary>Renews the tables at the end of a file, from how often the levels are won: economy tools/economy/README.md tools/levels/README.md</summary>
    public static string? Reckon(Session session, string[] words)
    {
        _ = session.World;
        Economy life = new(session, new(File.ReadAllText(words[1])));
        IReadOnlyList<Puzzle> chapters = GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles;
        for (int i = 0; i < chapters.Count; i++)
            life.LiveThrough(chapters[i], chapters.Take(i + 1));
        string text = File.ReadAllText(words[0]);
        int from = text.IndexOf("| Chapter |", StringComparison.Ordinal);
        File.WriteAllText(words[0], (from < 0 ? text : text[..from]) + string.Join('\n', [.. life.savings, "", .. life.losses]) + "\n");
        return $"see {Path.GetFullPath(words[0])}";
    }

    private void LiveThrough(Puzzle chapter, IEnumerable<Puzzle> done)
    {
        string[] names = [.. chapter.Quests.SelectMany(static quest => quest.Levels).Select(static level => level.ID)];
        int number = int.Parse(chapter.ID[ChapterPrefix.Length..], CultureInfo.InvariantCulture) + 1;
        Purse income = Earn(chapter, done, names.Length);
        WriteLosses(chapter, number, names, income.Coins);
        coins += income.Coins - Rescues(LevelStakes.Average, names);
        double traded = Trade();
        dust += traded;

        double decorations = Decorate(income.Dust * ForDecorations);
        (string upgrades, double spent) = Improve(dust + income.Dust - decorations);
        session.Run(1);
        int prestige = town.MapObjectsController.CountPrestige() + player.BonusPrestige;
        Purse prizes = Rise(prestige);
        income += prizes;
        coins += prizes.Coins;
        dust += income.Dust - decorations - spent;
        savings.Add(string.Create(CultureInfo.InvariantCulture,
            $"| {number} | {names.Length} | {income.Dust:0} | {spent:0}: {upgrades} | {decorations:0} | {dust:0} | {ForSale.Sum(static offer => offer.Price):0} | {income.Coins:0} | {traded:0} | {coins:0} | {prestige} | {rank} |"));
    }

    /// <summary>What the levels, the quests and the days of a chapter bring.</summary>
    private Purse Earn(Puzzle chapter, IEnumerable<Puzzle> done, int won)
    {
        double days = won / (double)LevelsADay;
        Purse income = new Purse(won * DustALevel, chapter.Quests.Sum(static quest => quest.Reward.BuildingInfo.PremiumCoinsCount))
            + new Purse(chapter.Reward.GameCurrency.Count, chapter.Reward.PremiumCurrency.Count) + DailyBonus * days;

        // The houses that the chapter brings work from its middle on.
        income += Gardens * (days / 2);
        player.Level = levels += won;
        Finish(chapter, done);
        session.Run(1);
        return income + Gardens * (days / 2);
    }

    /// <summary>Writes down what the chapter's levels cost players of each kind.</summary>
    private void WriteLosses(Puzzle chapter, int number, string[] names, double earned)
    {
        foreach (LevelStakes.Kind kind in LevelStakes.Kinds)
            purses[kind] = Math.Max(0, purses[kind] + earned - Rescues(kind, names));
        IEnumerable<string> players = LevelStakes.Kinds.Select(kind => string.Create(CultureInfo.InvariantCulture,
            $"{stakes.GamesLost(kind, names):0} lost, {stakes.SittingsWithoutALife(kind, names):0.0} sittings, {purses[kind]:0} coins"));
        double dearest = chapter.Quests.Max(quest => stakes.GamesLost(LevelStakes.Kinds[0], quest.Levels.Select(static level => level.ID)));
        losses.Add(string.Create(CultureInfo.InvariantCulture, $"| {number} | {stakes.Mixture(names)} | {string.Join(" | ", players)} | {dearest:0.0} lives |"));
    }

    /// <summary>The coins that a player pays for some more turns in levels that are almost won.</summary>
    private double Rescues(LevelStakes.Kind kind, string[] names) => Rescue * stakes.GamesLost(kind, names) / LossesARescue;

    /// <summary>Reaches the ranks that the town's fame is worth, and answers what they bring.</summary>
    private Purse Rise(int prestige)
    {
        int reached = Math.Max(rank, PrestigeRanksConfig.Instance.ComputeRank(prestige));
        Purse prizes = PrestigeRanksConfig.Instance.Ranks.Where(known => known.RankNumber > rank && known.RankNumber <= reached)
            .Aggregate(new Purse(0, 0), static (sum, gained) => sum + Purse.Of(gained.CurrencyType, gained.CurrencyAmount));
        rank = reached;
        return prizes;
    }

    /// <summary>A day of the daily bonus, on the average.</summary>
    private static Purse DailyBonus
    {
        get
        {
            IReadOnlyList<Reward[]> days = DailyBonusConfig.Instance.Days;
            double Of(RewardName kind) => days.Sum(day => day.Where(reward => reward.Name == kind).Sum(static reward => reward.Quantity)) / (double)days.Count;
            return new(Of(RewardName.dust), Of(RewardName.coin));
        }
    }

    /// <summary>What the town's houses make in a day for somebody who looks in as often.</summary>
    private Purse Gardens => town.MapObjectsController.Objects.Select(static house => house.Object.Get<PrizeBuilding>()).OfType<PrizeBuilding>().Where(static house => house.IsWorking)
        .Select(static house => house.PrizesNow.Select(static prize => Purse.Of(prize.PrizeType, prize.PrizeCount)).Aggregate(static (one, other) => one + other) * (LooksADay / (double)house.PrizesNow.Count()))
        .Aggregate(new Purse(0, 0), static (one, other) => one + other);

    /// <summary>The chapter's rewards stand in the town, and its quests open what waits for them.</summary>
    private void Finish(Puzzle chapter, IEnumerable<Puzzle> done)
    {
        player.UsedQuests = new(done.Select(static known => KeyValuePair.Create((object)known.ID, (object?)"1")));
        GameQuestsSingleton.Instance.QuestsManager.LoadUsed();
        foreach (PuzzleQuestRewardDescription reward in chapter.Quests.Select(static quest => quest.Reward))
            if (reward.Type == PuzzleQuestRewardDescription.RewardType.Location)
                town.LocationsManager.OpenLocation((byte)reward.Location);
            else if (reward.Type is PuzzleQuestRewardDescription.RewardType.Building or PuzzleQuestRewardDescription.RewardType.Custom)
                Build(reward.BuildingInfo);
        Build(chapter.Reward.BuildingInfo);

        void Build(BuildingDescription building)
        {
            string thing = CutsceneCaller.ThingOf(building.Id);
            if (thing == "")
                return;
            MapObject? standing = building.IsUpgrade || thing != building.Id ? town.MapObjectsController.FindExistingObject(thing) : null;
            town.BuildReward(thing, standing != null ? standing.Cell : building.Position, building.Level);
        }
    }

    /// <summary>Turns coins that he doesn't need into dust, by the largest packs that they buy.</summary>
    private double Trade()
    {
        double dust = 0;
        while (true)
        {
            double spare = coins - KeptRescues * Rescue;
            if (GameCurrencyConfig.Instance.Packs.LastOrDefault(pack => pack.Cost <= spare) is not { } best)
                return dust;
            coins -= best.Cost;
            dust += best.Amount;
        }
    }

    /// <summary>Buys one of each kind, the cheap ones first, and begins again while there is money. Answers what he has spent.</summary>
    private double Decorate(double money)
    {
        double spent = 0;
        for (bool hasBought = true; hasBought;)
        {
            hasBought = false;
            foreach (ShopGroup page in Enum.GetValues<ShopGroup>())
                foreach (DecorationDescription offer in DecorationDescription.ForSale(page).OrderBy(static offer => offer.Price.Cost.Val))
                    if (offer is { Count: not 0, Cost.IsAffordable: true, Price.Type: CurrencyType.Game } && offer.Price.Cost <= money - spent)
                    {
                        spent += offer.Price.Cost;
                        town.AddObject(offer.Id);
                        hasBought = true;
                    }
        }
        return spent;
    }

    /// <summary>Raises houses: in turns the greatest that he can pay for, and the smallest.</summary>
    private (string Houses, double Spent) Improve(double money)
    {
        List<string> raised = [];
        double spent = 0;
        while (ForSale.Where(offer => offer.Price <= money - spent).OrderBy(offer => raised.Count % 2 == 0 ? -offer.Price : offer.Price).FirstOrDefault() is { House: { } house, Price: var price })
        {
            spent += price;
            house.Upgrade.Upgrade();
            house.Upgrade.FinishNow();
            raised.Add($"{house.identifier[BuildingPrefix.Length..]} {house.CurrentLevel.level}");
        }
        return (string.Join(", ", raised.CountBy(static one => one).Select(static one => one.Value == 1 ? one.Key : $"{one.Value} × {one.Key}")), spent);
    }

    private IEnumerable<(MapObject House, double Price)> ForSale =>
        from house in town.MapObjectsController.Objects.ToArray()
        let next = house.GetNextLevel()
        where next != null && !house.isDecoration && next.Cost.IsAffordable && house.LocationId <= town.LocationsManager.CurrentLocationId
        select (house, (double)MapBuildingProcessController.PriceOf(house, next).Cost);
}
