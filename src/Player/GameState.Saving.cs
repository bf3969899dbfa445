using Game.Social;

namespace Game;

/// <summary>How a state is loaded, saved and begun anew.</summary>
public sealed partial class GameState
{
    private const string DefaultNameTerm = "quarrowfall", BotDevice = "[BOT]";

    /// <summary>In the player's state, and as the store of its own that it was before: payment and result couldn't be saved together then.</summary>
    private const string BoardResultKey = "match3Result";

    /// <summary>For how many seconds the player was away before this state was loaded.</summary>
    public double TimeOutsideTheGame { get; private set; }

    /// <summary>Loads the state unless it is there already. Whatever goes wrong ends in <paramref name="failed"/>, and it may be tried again.</summary>
    /// <param name="progressed">Gets a fraction from 0 to 1.</param>
    public async void Synchronize(Action completed, Action<MessageBox.Error> failed, Action<float>? progressed = null)
    {
        try
        {
            Services.Server.StopPing();
            if (!Synchronized)
                await (IsAlien ? LoadVisited() : LoadOwn(progressed));
            completed();
        }
        catch (ServerException error)
        {
            Log.Warning($"The state can't be loaded: {error.Message}");
            failed(error.Error);
        }
        catch (Exception error)
        {
            Log.Exception(error, "loading the player's state");
            failed(MessageBox.Error.Unkown);
        }
    }

    /// <summary>Saves the player's own state if it has changed, or in any case. A state that isn't loaded is never saved.</summary>
    /// <inheritdoc cref="Prefs.Data.Save" path="/returns"/>
    public bool Save(bool force = false)
    {
        if (!Synchronized || IsAlien)
            return false;
        if (force)
            prefs.Set(SaveKeys.LastSaveTime, RealTime);
        return prefs.Save();
    }

    /// <summary>The player's id is somebody else's on the server: goes on under another one, which the server hears of with this save.</summary>
    public void ChangeId()
    {
        Device.ChangeId();
        GameId = Device.Id;
        Save(force: true);
    }

    /// <inheritdoc cref="Prefs.Data.SaveTogether"/>
    public bool SaveTogether(Action change) => prefs.SaveTogether(() =>
    {
        change();
        Save();
    });

    /// <summary>All values with the town as it stands now, for testers to keep under a name.</summary>
    public Table TakeSnapshot()
    {
        Services.Town.Save();
        CountSave();
        return prefs.Values;
    }

    /// <summary>Wipes all progress on this device; what runs has to load the state anew.</summary>
    public void Reset()
    {
        Synchronized = false;
        prefs.DeleteAll();
        prefs.Save();
        Prefs.Defaults.DeleteAll();
        Prefs.Defaults.Save();
        LocalGameState.Clear();
    }

    internal static bool IsBotDevice(string deviceId) => deviceId.StartsWith(BotDevice, StringComparison.Ordinal);

    /// <summary>Whoever asks for the save, the town as it stands now goes along: what was paid and what was built for it belong together.</summary>
    private void BeforeSave()
    {
        if (!Synchronized)
            return;
        if (State.Current == this)
            Services.Town.Save();
        if (!prefs.IsDirty)
            return;
        CountSave();
        prefs.Set(SaveKeys.LastSaveTime, RealTime);
        prefs.Set(IdKey, GameId);
    }

    private void AfterSave()
    {
        if (!Synchronized)
            return;
        LocalGameState.Save(this);
        Services.Server.SaveGameState(prefs.Values);
    }

    /// <summary>A state that knows the key has taken over what an older version left, even if the game ended before the store was gone.</summary>
    private void TakeOverBoardResult()
    {
        if (!Prefs.Exists(BoardResultKey))
            return;
        if (!prefs.HasKey(BoardResultKey))
        {
            BoardResult = Prefs.Load(BoardResultKey).Values;
            prefs.Save();
        }
        Prefs.Remove(BoardResultKey);
    }

    private void CountSave() => prefs.Set(SaveKeys.SaveCounter, prefs.Get(SaveKeys.SaveCounter, 0) + 1);

    private async Task LoadOwn(Action<float>? progressed)
    {
        LocalGameState local = LocalGameState.Load();
        ConnectedServices = local.ConnectedServices;
        GameClock.Current.FollowDevice();
        NotedTimes.PutRight(prefs, GameClock.Current.RealTime);
        Initialize(GameClock.Current);
        TimeOutsideTheGame = RealTime - prefs.Get(SaveKeys.LastSaveTime, RealTime);
        Energy.DoUpdate();
        if (Name == "")
            Name = FirstName(local);
        DaysSinceFirstRun();
        progressed?.Invoke(0.75f);
        await Services.Server.CheckUserIsTester();
        LocalGameState.Save(this);
        Services.Server.SaveGameState(prefs.Values);
        Synchronized = true;
        progressed?.Invoke(1);
    }

    private async Task LoadVisited()
    {
        ServerGameState received = Friend is { IsBot: true } ? new(GameClock.Current.RealTime, BotDevice, Services.Town.FriendsTown(), []) : await Services.Server.GetGameState(GameId);
        IsBot = IsBotDevice(received.DeviceId);
        prefs.SetAll(received.Values);
        ConnectedServices = received.ConnectedServices;
        Initialize(new(received.Time));
        Synchronized = true;
        if (Friend != null)
            Achievements.Increment("friends_visited", 1);
    }

    private string FirstName(LocalGameState local)
    {
        if (local.Name != "" && !local.Name.Equals("uninitialized", StringComparison.OrdinalIgnoreCase))
            return local.Name;
        return EnteredName != "" ? EnteredName : Localization.Translate(DefaultNameTerm);
    }
}
