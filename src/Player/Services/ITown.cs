namespace Game;

/// <summary>The town's buildings, as far as prices, build times and stocks depend on them.</summary>
public interface ITown
{
    bool IsThere { get; }

    /// <summary>The storages that work, in the order in which they were built.</summary>
    IEnumerable<ITownStorage> Storages { get; }

    /// <summary>The highest level that a kind of building has reached; 0 for none.</summary>
    int HighestLevelOf(string identifier);

    int GetBuildingCount(string identifier);

    /// <summary>Finished buildings of all kinds; trees, roads and decorations are none.</summary>
    int CountBuildings();

    /// <summary>How many of them the wind keeps going.</summary>
    int CountBuildingsAllowed();

    /// <summary>The sprite that shows a thing of the town as it is sold.</summary>
    string PictureOf(string identifier);

    /// <summary>Writes the town into the player's state if it has changed.</summary>
    void Save();

    /// <summary>The town in which the story begins, in the form of saves; empty where there is none.</summary>
    Table NewTown();

    /// <summary>The player's prestige is another, and with it perhaps the town's rank.</summary>
    void CheckRank();

    /// <summary>The state of the friend that everybody has, with a town of its own.</summary>
    Table FriendsTown();

    /// <summary>Shows or hides what floats over buildings, prizes and citizens.</summary>
    void SwitchUI(bool buildingInformers, bool drop, bool citizenInformers);
}

/// <summary>A building that holds resources and shows how full it is.</summary>
public interface ITownStorage
{
    /// <summary>How much it adds to the room for each base resource, and for each other one.</summary>
    int Base { get; }
    int Advanced { get; }

    /// <summary>How many steps of filling it can show; 0 for none.</summary>
    int FillingStages { get; }
    bool IsUpgrading { get; }

    void ShowFilling(int stages);
}

/// <summary>While no town is open, as behind the splash screen.</summary>
internal sealed class NoTown : ITown
{
    public bool IsThere => false;
    public IEnumerable<ITownStorage> Storages => [];

    public int HighestLevelOf(string identifier) => 0;

    public int GetBuildingCount(string identifier) => 0;

    public int CountBuildings() => 0;

    public int CountBuildingsAllowed() => 0;

    public string PictureOf(string identifier) => "";

    public void Save()
    {
    }

    public Table NewTown() => [];

    public void CheckRank()
    {
    }

    public Table FriendsTown() => [];

    public void SwitchUI(bool buildingInformers, bool drop, bool citizenInformers)
    {
    }
}
