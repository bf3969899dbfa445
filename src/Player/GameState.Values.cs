namespace Game;

/// <summary>The player's values and the keys under which saves hold them.</summary>
public sealed partial class GameState
{
    private const int FirstDust = 1000, FirstCoins = 250;

    private ProtectedCount gameCurrency = null!, premiumCurrency = null!, prestige = null!, questStars = null!, globalScore = null!, bombBonus = null!;
    private ProtectedCount[] startingBonuses = [], startingBonusTutorials = [], usedStartingBonuses = [];

    // Who the player is.

    public int Level { get => prefs.Get(SaveKeys.Level, 1); set => prefs.Set(SaveKeys.Level, value); }

    /// <summary>The name under which others see the player.</summary>
    public string Name { get => prefs.Get(SaveKeys.Name, ""); set => prefs.Set(SaveKeys.Name, value); }

    /// <summary>Whether the player has named his town. Until then <see cref="Name"/> is what it is called in the language that he spoke at first.</summary>
    public bool HasOwnName => Name != "" && !Localization.IsTextOf(DefaultNameTerm, Name);

    /// <summary>The town's name as the player reads it on his screen.</summary>
    public string NameToday => HasOwnName ? Name : Localization.Translate(DefaultNameTerm);

    /// <summary>The name that the player typed.</summary>
    public string EnteredName { get => prefs.Get(SaveKeys.EnteredName, ""); set => prefs.Set(SaveKeys.EnteredName, value); }

    public bool AcceptPolicy { get => prefs.Get(SaveKeys.AcceptPolicy, false); set => prefs.Set(SaveKeys.AcceptPolicy, value); }
    public bool SeenCinematic { get => prefs.Get(SaveKeys.SeenCinematic, false); set => prefs.Set(SaveKeys.SeenCinematic, value); }
    public bool RatedApp { get => prefs.Get(SaveKeys.RatedApp, false); set => prefs.Set(SaveKeys.RatedApp, value); }
    public int PurchasesCount { get => prefs.Get(SaveKeys.PurchasesCount, 0); set => prefs.Set(SaveKeys.PurchasesCount, value); }
    public int HelpGiven { get => prefs.Get(SaveKeys.HelpGiven, 0); set => prefs.Set(SaveKeys.HelpGiven, value); }
    public int HelpReceived { get => prefs.Get(SaveKeys.HelpReceived, 0); set => prefs.Set(SaveKeys.HelpReceived, value); }

    // What the player owns. Money is on the disk as soon as it has changed.

    /// <summary>Magic dust.</summary>
    public int GameCurrency { get => gameCurrency.Value; set => SetMoney(gameCurrency, value); }

    /// <summary>Coins.</summary>
    public int PremiumCurrency { get => premiumCurrency.Value; set => SetMoney(premiumCurrency, value); }

    public int GetMoney(CurrencyType currency) => currency == CurrencyType.Premium ? PremiumCurrency : GameCurrency;

    public int QuestStars { get => questStars.Value; set => questStars.Value = value; }
    public int GlobalScore { get => globalScore.Value; set => globalScore.Value = value; }

    /// <summary>Hammers.</summary>
    public int BombBonusCount { get => bombBonus.Value; set => bombBonus.Value = value; }

    public int Prestige { get => prestige.Value; set => prestige.Value = value; }
    public int BonusPrestige { get => prefs.Get(SaveKeys.BonusPrestige, 0); set => prefs.Set(SaveKeys.BonusPrestige, value); }
    public int PrestigeRank { get => prefs.Get(SaveKeys.PrestigeRank, 1); set => prefs.Set(SaveKeys.PrestigeRank, value); }
    public int HighestPrestigeRank { get => prefs.Get(SaveKeys.HighestPrestigeRank, 1); set => prefs.Set(SaveKeys.HighestPrestigeRank, value); }

    // The three boosters with which a level can begin, numbered from 0.

    public int GetStartingBonusCount(int bonus) => startingBonuses[bonus].Value;
    public void SetStartingBonusCount(int bonus, int count) => startingBonuses[bonus].Value = count;

    /// <summary>How often the player was shown what the booster does.</summary>
    public int GetStartingBonusTutorialShownCount(int bonus) => startingBonusTutorials[bonus].Value;
    public void SetStartingBonusTutorialShownCount(int bonus, int count) => startingBonusTutorials[bonus].Value = count;

    /// <summary>How often the player has used the booster.</summary>
    public int GetUseBonus(int bonus) => usedStartingBonuses[bonus].Value;
    public void SetUseBonus(int bonus, int value) => usedStartingBonuses[bonus].Value = value;

    // How far the story and the town are. What the tables hold is up to those areas; whoever changes one sets it anew.

    /// <summary>The last of the districts that are open from the beginning.</summary>
    public const byte LastLocationOfStart = 80;

    public string MapVersion { get => prefs.Get(SaveKeys.MapVersion, ""); set => prefs.Set(SaveKeys.MapVersion, value); }
    public byte LastOpenLocationId { get => prefs.Get(SaveKeys.LastOpenLocationId, LastLocationOfStart); set => prefs.Set(SaveKeys.LastOpenLocationId, value); }
    public bool WasCurrentQuestRewarded { get => prefs.Get(SaveKeys.WasCurrentQuestRewarded, false); set => prefs.Set(SaveKeys.WasCurrentQuestRewarded, value); }
    public bool IsStatueInClouds { get => prefs.Get(SaveKeys.IsStatueInClouds, true); set => prefs.Set(SaveKeys.IsStatueInClouds, value); }
    public bool IsScientistCreature { get => prefs.Get(SaveKeys.IsScientistCreature, false); set => prefs.Set(SaveKeys.IsScientistCreature, value); }

    /// <summary>What a visit to the board has brought, until the town has taken it in.</summary>
    public Table? BoardResult
    {
        get => Inner(BoardResultKey) is { Count: > 0 } result ? result : null;
        set => prefs.Set(BoardResultKey, value ?? []);
    }

    /// <summary>The lessons that the player has had, by their numbers.</summary>
    public int[] Tutorials { get => prefs.Get<int[]>(SaveKeys.Tutorials, []); set => prefs.Set(SaveKeys.Tutorials, value); }

    /// <summary>What the player has been told in passing, and how often.</summary>
    public Table Hints { get => Inner(SaveKeys.Hints); set => prefs.Set(SaveKeys.Hints, value); }
    public Table UsedQuests { get => Inner(SaveKeys.UsedQuests); set => prefs.Set(SaveKeys.UsedQuests, value); }
    public Table UsedPrestigeRanks { get => Inner(SaveKeys.UsedPrestigeRanks); set => prefs.Set(SaveKeys.UsedPrestigeRanks, value); }
    public Table UsedDesires { get => Inner(SaveKeys.UsedDesires); set => prefs.Set(SaveKeys.UsedDesires, value); }
    public Table UsedLocationDesires { get => Inner(SaveKeys.UsedLocationDesires); set => prefs.Set(SaveKeys.UsedLocationDesires, value); }
    public Table HelpDesires { get => Inner(SaveKeys.HelpDesires); set => prefs.Set(SaveKeys.HelpDesires, value); }
    public Table UsedSingleItemsCollections { get => Inner(SaveKeys.UsedSingleItemsCollections); set => prefs.Set(SaveKeys.UsedSingleItemsCollections, value); }
    public Table UsedCompositeItemsCollections { get => Inner(SaveKeys.UsedCompositeItemsCollections); set => prefs.Set(SaveKeys.UsedCompositeItemsCollections, value); }
    public Table UsedGameAchivments { get => Inner(SaveKeys.UsedGameAchivments); set => prefs.Set(SaveKeys.UsedGameAchivments, value); }

    /// <summary>The town as it was last saved; a new player's is the broken one that comes with the game.</summary>
    public Table Map
    {
        get
        {
            if (prefs.Get<Table>(SaveKeys.Map, null) is { } map)
                return map;
            Table first = Services.Town.NewTown();
            if (first.Count == 0)
                return first;
            prefs.Set(SaveKeys.Map, first);
            return first;
        }
        set => prefs.Set(SaveKeys.Map, value);
    }

    /// <summary>Marks that any area may set under a name of its own.</summary>
    public bool GetFlagValues(string name) => Inner(SaveKeys.Flags).Bool(name);

    public void SetFlagValue(string name, bool value)
    {
        Table flags = Inner(SaveKeys.Flags);
        flags[name] = value;
        prefs.Set(SaveKeys.Flags, flags);
    }

    public bool GotRewardForAction(string action) => RewardedActions.Contains(IdHash.Of(action));

    /// <summary>The player has an account, and what that is worth to us in coins.</summary>
    public const string SignedIn = "facebook-login";
    public const int CoinsForSigningIn = 20;

    /// <summary>Rewards what is rewarded only once; false when it was already.</summary>
    public bool GiveRewardForAction(string action)
    {
        if (GotRewardForAction(action))
            return false;
        prefs.Set("coins4action", (int[])[.. RewardedActions, IdHash.Of(action)]);
        if (action == SignedIn)
            PremiumCurrency += CoinsForSigningIn;
        return true;
    }

    /// <summary>Whole days since the player's first one.</summary>
    public int DaysSinceFirstRun()
    {
        int today = (int)(RealTime / 86400);
        if (prefs.Get(SaveKeys.FirstRunDate, 0) is var first && (first == 0 || first > today))
            prefs.Set(SaveKeys.FirstRunDate, today);
        return today - prefs.Get(SaveKeys.FirstRunDate, today);
    }

    private int[] RewardedActions => prefs.Get<int[]>("coins4action", []);

    private Table Inner(string key) => prefs.Get<Table>(key, null) ?? [];

    private void SetMoney(ProtectedCount money, int value)
    {
        money.Value = value;
        prefs.Save();
    }

    private void InitializeCounts()
    {
        gameCurrency = new(prefs, "gameCurrencySafe", "gameCurrency", FirstDust);
        premiumCurrency = new(prefs, "premiumCurrencySafe", "premiumCurrency", FirstCoins);
        prestige = new(prefs, "safePrest", SaveKeys.Prestige);
        questStars = new(prefs, "safeQuestStars");
        globalScore = new(prefs, "safeglobalscore", "globalscore");
        bombBonus = new(prefs, "bombBonusCount");
        string[] order = ["first", "second", "third"];
        startingBonuses = [.. order.Select(name => new ProtectedCount(prefs, $"{name}StartingBonusCount"))];
        startingBonusTutorials = [.. order.Select(name => new ProtectedCount(prefs, $"{name}StartingBonusTutorialShownCount"))];
        usedStartingBonuses = [.. order.Select(name => new ProtectedCount(prefs, $"m_Use{char.ToUpperInvariant(name[0])}{name[1..]}Bonus"))];
    }
}
