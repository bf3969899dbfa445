using Quarrowfall.Player.Friends;
using Quarrowfall.Player.Publishing;

namespace Game;

/// <summary>
/// All that a player has reached. It lives in one store of named values, which the game's areas share: what a property here or an object
/// over the store writes is saved with the next <see cref="Save"/>.
/// </summary>
public sealed partial class GameState
{
    public const string StoreId = "gamestate";

    /// <summary>The device's id stands here too: without it the player's copy on the server would belong to nobody.</summary>
    private const string IdKey = "gameid";

    private readonly Prefs.Data prefs;

    /// <summary>The player's own state.</summary>
    public GameState()
    {
        prefs = Prefs.Load(StoreId);
        if (prefs.Damage != FileDamage.None)
            SystemMessage.Show(Localization.Translate("save_damaged"), Localization.Translate(prefs.Damage == FileDamage.Restored ? "save_restored" : "save_lost"));
        prefs.Saving += BeforeSave;
        prefs.Saved += AfterSave;
        TakeOverBoardResult();
        Device.RestoreId(prefs.Get(IdKey, ""));
        GameId = Device.Id;
        Initialize(GameClock.Current);
        AdsController.Instance.SetPrefs(prefs);
    }

    /// <summary>The state of another player, empty until it has come from the server; it is never written to a file.</summary>
    public GameState(string gameId)
    {
        prefs = new();
        GameId = gameId;
        IsAlien = true;
        Initialize(GameClock.Current);
    }

    /// <inheritdoc cref="GameState(string)"/>
    public GameState(Friend friend) : this(friend.GameId) => (Friend, IsBot) = (friend, friend.IsBot);

    public string GameId { get; private set; }

    /// <summary>Another player's, a friend's or not.</summary>
    public bool IsAlien { get; }

    /// <summary>Whose state it is, if he is a friend of the player.</summary>
    public Friend? Friend { get; }

    /// <summary>Nobody plays it: it comes with the game, or a developer has made it for others to visit.</summary>
    public bool IsBot { get; private set; }

    /// <summary>The state is loaded: it runs, shows and may be saved.</summary>
    public bool Synchronized { get; set; }

    /// <summary>The services with which the player signed in, by their names.</summary>
    public Table ConnectedServices { get; private set; } = [];

    /// <summary>Notes the player's account at a service, or with null that he has left it.</summary>
    public void Connect(string service, string? account)
    {
        if (account == null)
            ConnectedServices.Remove(service);
        else
            ConnectedServices[service] = account;
        LocalGameState.Save(this);
    }

    public GameClock Clock { get; private set; } = null!;

    /// <inheritdoc cref="GameClock.RealTime"/>
    public double RealTime => Clock.RealTime;

    public DayStamps Days { get; private set; } = null!;
    public EnergyState Energy { get; private set; } = null!;
    public BonusStock<BonusType> Bonuses { get; private set; } = null!;
    public BonusStock<PassiveBonusType> PassiveBonuses { get; private set; } = null!;
    public TownResources TownResources { get; private set; } = null!;
    public ItemLevel ElementLevels { get; private set; } = null!;
    public DecorationsInStore DecorationsInStore { get; private set; } = null!;
    public GamePushState GamePush { get; private set; } = null!;

    /// <summary>There is something to lose: a save that is whole, and in which levels were won or money was come by.</summary>
    public bool HasProgress => prefs.Damage == FileDamage.None && (Level != 1 || GameCurrency > FirstDust || PremiumCurrency > FirstCoins);

    /// <summary>The value under a key of another area; the default when there is none or one of another kind.</summary>
    public T Get<T>(string key, T missing) => prefs.Get(key, missing)!;

    public void Set(string key, object? value) => prefs.Set(key, value);

    public bool HasKey(string key) => prefs.HasKey(key);

    /// <summary>Once a frame.</summary>
    internal void Update()
    {
        if (!Synchronized || IsAlien)
            return;
        Energy.DoUpdate();
        Bonuses.Update();
        PassiveBonuses.Update();
    }

    /// <summary>Begins anew with the values that the store holds now. Nothing runs on yet: the web may still have to tell the time.</summary>
    private void Initialize(GameClock clock)
    {
        Clock = clock;
        Days = new(prefs, Clock);
        Energy = new(prefs, Clock);
        Bonuses = new(prefs, Clock, "bonuses", queueCount: 2);
        PassiveBonuses = new(prefs, Clock, "bonuses-passive", queueCount: 1, queueSuffix: "_passive", most: 3);
        TownResources = new(prefs);
        ElementLevels = new(prefs);
        DecorationsInStore = new(prefs);
        GamePush = new(prefs);
        InitializeCounts();
    }
}
