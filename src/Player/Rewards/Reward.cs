namespace Quarrowfall.Player.Rewards;

/// <summary>What rewards can consist of.</summary>
public enum RewardName
{
    // The three boosters with which a level can begin, and the hammer.
    Bonus_001 = 0,
    Bonus_002 = 1,
    Bonus_003 = 2,
    Bonus_sladge = 3,

    coin = 4,
    dust = 5,
    heart = 6,

    /// <summary>Unlimited lives; the quantity is seconds.</summary>
    heart_infinite = 7,

    /// <summary>Something for the town; the shop has it for the player.</summary>
    decoration = 8,

    /// <summary>A building that the town gets; whoever fills the chest places it.</summary>
    BuildingScroll = 9,
    Presige = 10,
    DailyBonusScroll = 11,
}

/// <summary>So much of something that the player gets.</summary>
/// <param name="OrderPlace">Rewards that are shown together stand in this order, the last one larger than the others.</param>
public readonly record struct Reward(RewardName Name, int Quantity, int OrderPlace = 0)
{
    /// <summary>Which decoration it is.</summary>
    public string Decoration { get; init; } = "";

    public static Reward Money(CurrencyType currency, int amount) => new(currency == CurrencyType.Premium ? RewardName.coin : RewardName.dust, amount);

    public string Picture => Name switch
    {
        RewardName.decoration => Services.Town.PictureOf(Decoration),
        RewardName.BuildingScroll or RewardName.DailyBonusScroll => "ui/icon_scroll",
        RewardName.Presige => "ui/icon_prestige",
        RewardName.coin or RewardName.dust or RewardName.heart or RewardName.heart_infinite => $"Prizes/{Name}_icon",
        _ => $"Prizes/{Name}",
    };

    /// <summary>Boosters are counted in pieces, lives without limit in time.</summary>
    public string Amount => Name switch
    {
        RewardName.heart_infinite => string.Join(' ', TimeText.LeftTimeToStringList(Quantity).Chunk(2).Select(static part => string.Concat(part))),
        RewardName.BuildingScroll or RewardName.DailyBonusScroll => "",
        <= RewardName.Bonus_sladge or RewardName.decoration => CountText.Times(Quantity),
        _ => CountText.Grouped(Quantity),
    };

    /// <inheritdoc cref="Gain.Give(IEnumerable{Reward}, Action)"/>
    public void Give() => Gain.Give([this]);

    /// <inheritdoc cref="Gain.Give(IEnumerable{Reward}, Node, Action)"/>
    public void Give(Node? from, Action? note = null) => Gain.Give([this], from, note);

    /// <summary>Adds it to what the player has.</summary>
    internal void Add()
    {
        GameState player = State.Player;
        switch (Name)
        {
            case RewardName.Bonus_001 or RewardName.Bonus_002 or RewardName.Bonus_003:
                int bonus = Name - RewardName.Bonus_001;
                player.SetStartingBonusCount(bonus, player.GetStartingBonusCount(bonus).Plus(Quantity));
                break;
            case RewardName.Bonus_sladge:
                player.BombBonusCount = player.BombBonusCount.Plus(Quantity);
                break;
            case RewardName.coin:
                player.PremiumCurrency = player.PremiumCurrency.Plus(Quantity);
                break;
            case RewardName.dust:
                player.GameCurrency = player.GameCurrency.Plus(Quantity);
                break;
            case RewardName.heart:
                player.Energy.ChangeEnergy(player.Energy.GetCurrentEnergy().Plus(Quantity));
                break;
            case RewardName.heart_infinite:
                player.Energy.OnEnergyInfinity(Quantity);
                break;
            case RewardName.Presige:
                player.BonusPrestige = player.BonusPrestige.Plus(Quantity);
                player.Prestige = player.Prestige.Plus(Quantity);
                Services.Town.CheckRank();
                break;
            case RewardName.decoration:
                player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Gift, Decoration, Quantity);
                break;
        }
    }
}
