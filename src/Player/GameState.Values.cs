namespace Game;

/// <summary>The player's values and the keys under which saves hold them.</summary>
public sealed partial class GameState
{
    private const int FirstDust = 1000, FirstCoins = 250;

    private ProtectedCount gameCurrency = null!, premiumCurrency = null!, prestige = null!, questStars = null!, globalScore = null!, bombBonus = null!;
    private ProtectedCount[] startingBonuses = [], startingBonusTutorials = [], usedStartingBonuses = [];

    // Who the player is.

    public int Level { get => prefs.Get("level", 1); set => prefs.Set("level", value); }

    /// <summary>The name under which others see the player.</summary>
    public string Name { get => prefs.Get("name", ""); set => prefs.Set("name", value); }

    /// <summary>The name that the player typed.</summary>
    public string EnteredName { get => prefs.Get("entered_name", ""); set => prefs.Set("entered_name", value); }

    public bool AcceptPolicy { get => prefs.Get("accept_policy", false); set => prefs.Set("accept_policy", value); }
    public bool SeenCinematic { get => prefs.Get("seen_cinematic", false); set => prefs.Set("seen_cinematic", value); }
    public bool RatedApp { get => prefs.Get("rated_app", false); set => prefs.Set("rated_app", value); }
    public int PurchasesCount { get => prefs.Get("purchases", 0); set => prefs.Set("purchases", value); }
    public int HelpGiven { get => prefs.Get("helpgiven", 0); set => prefs.Set("helpgiven", value); }
    public int HelpReceived { get => prefs.Get("helpreceived", 0); set => prefs.Set("helpreceived", value); }

    // What the player owns. Money is on the disk as soon as it has changed.

    /// <summary>Magic dust.</summary>
    public int GameCurrency { get => gameCurrency.Value; set => SetMoney(gameCurrency, value); }

    /// <summary>Coins.</summary>
    public int PremiumCurrency { get => premiumCurrency.Value; set => SetMoney(premiumCurrency, value); }

    public int GetMoney(CurrencyType currency) => currency == CurrencyType.Premium ? PremiumCurrency : GameCurrency;

    /// <param name="amount">Negative to take it.</param>
    public void AddMoney(CurrencyType currency, int amount)
    {
        if (amount == 0)
            return;
        if (currency == CurrencyType.Premium)
            PremiumCurrency += amount;
        else
            GameCurrency += amount;
    }

    public int QuestStars { get => questStars.Value; set => questStars.Value = value; }
    public int GlobalScore { get => globalScore.Value; set => globalScore.Value = value; }

    /// <summary>Hammers.</summary>
    public int BombBonusCount { get => bombBonus.Value; set => bombBonus.Value = value; }

    public int Prestige { get => prestige.Value; set => prestige.Value = value; }
    public int BonusPrestige { get => prefs.Get("bonus_prestige", 0); set => prefs.Set("bonus_prestige", value); }
    public int PrestigeRank { get => prefs.Get("prestige_rank", 1); set => prefs.Set("prestige_rank", value); }
    public int HighestPrestigeRank { get => prefs.Get("highest_prestige_rank_ever", 1); set => prefs.Set("highest_prestige_rank_ever", value); }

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

    public string MapVersion { get => prefs.Get("mapVersion", ""); set => prefs.Set("mapVersion", value); }
    public byte LastOpenLocationId { get => prefs.Get("lastOpenLocation", (byte)80); set => prefs.Set("lastOpenLocation", value); }
    public bool WasCurrentQuestRewarded { get => prefs.Get("wasCurrentQuestRewarded", false); set => prefs.Set("wasCurrentQuestRewarded", value); }
    public bool IsStatueInClouds { get => prefs.Get("crystal-statue_has_clouds", true); set => prefs.Set("crystal-statue_has_clouds", value); }
    public bool IsScientistCreature { get => prefs.Get("isScientistCreature", false); set => prefs.Set("isScientistCreature", value); }

    /// <summary>What a visit to the board has brought, until the town has taken it in.</summary>
    public Table? BoardResult
    {
        get => Inner(BoardResultKey) is { Count: > 0 } result ? result : null;
        set => prefs.Set(BoardResultKey, value ?? []);
    }

    /// <summary>The lessons that the player has had, by their numbers.</summary>
    public int[] Tutorials { get => prefs.Get<int[]>("tutorials", []); set => prefs.Set("tutorials", value); }
    public Table UsedQuests { get => Inner("citizenTasks"); set => prefs.Set("citizenTasks", value); }
    public Table UsedPrestigeRanks { get => Inner("usedRanks"); set => prefs.Set("usedRanks", value); }
    public Table UsedDesires { get => Inner("usedDesires"); set => prefs.Set("usedDesires", value); }
    public Table UsedLocationDesires { get => Inner("usedLocationDesires"); set => prefs.Set("usedLocationDesires", value); }
    public Table HelpDesires { get => Inner("helpDesires"); set => prefs.Set("helpDesires", value); }
    public Table UsedSingleItemsCollections { get => Inner("usedCollections"); set => prefs.Set("usedCollections", value); }
    public Table UsedCompositeItemsCollections { get => Inner("usedCompositeCollections"); set => prefs.Set("usedCompositeCollections", value); }
    public Table UsedGameAchivments { get => Inner("usedGameAchivments"); set => prefs.Set("usedGameAchivments", value); }

    /// <summary>The town as it was last saved; a new player's is the broken one that comes with the game.</summary>
    public Table Map
    {
        get
        {
            if (prefs.Get<Table>("map", null) is { } map)
                return map;
            Table first = Services.Town.NewTown();
            if (first.Count == 0)
                return first;
            prefs.Set("map", first);
            return first;
        }
        set => prefs.Set("map", value);
    }

    /// <summary>Marks that any area may set under a name of its own.</summary>
    public bool GetFlagValues(string name) => Inner("PrefsFlagsValues").Bool(name);

    public void SetFlagValue(string name, bool value)
    {
        Table flags = Inner("PrefsFlagsValues");
        flags[name] = value;
        prefs.Set("PrefsFlagsValues", flags);
    }

    public bool GotRewardForAction(string action) => RewardedActions.Contains(IdHash.Of(action));

    /// <summary>Rewards what is rewarded only once; false when it was already.</summary>
    public bool GiveRewardForAction(string action)
    {
        if (GotRewardForAction(action))
            return false;
        prefs.Set("coins4action", (int[])[.. RewardedActions, IdHash.Of(action)]);
        if (action == "facebook-login")
            PremiumCurrency += 20;
        return true;
    }

    /// <summary>Whole days since the player's first one.</summary>
    public int DaysSinceFirstRun()
    {
        int today = (int)(RealTime / 86400);
        if (prefs.Get("first-run-date", 0) == 0)
            prefs.Set("first-run-date", today);
        return today - prefs.Get("first-run-date", today);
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
        prestige = new(prefs, "safePrest", "prestige");
        questStars = new(prefs, "safeQuestStars");
        globalScore = new(prefs, "safeglobalscore", "globalscore");
        bombBonus = new(prefs, "bombBonusCount");
        string[] order = ["first", "second", "third"];
        startingBonuses = [.. order.Select(name => new ProtectedCount(prefs, $"{name}StartingBonusCount"))];
        startingBonusTutorials = [.. order.Select(name => new ProtectedCount(prefs, $"{name}StartingBonusTutorialShownCount"))];
        usedStartingBonuses = [.. order.Select(name => new ProtectedCount(prefs, $"m_Use{char.ToUpperInvariant(name[0])}{name[1..]}Bonus"))];
    }
}
