namespace Quests;

/// <summary>The people of the story. Saves and configurations hold the numbers, pictures and texts the names.</summary>
public enum CitizenName
{
    Vururezo = 0,
    WarehouseKeeper = 1,
    SapphireMaster = 2,
    DanyTheHelper = 3,
    RubyMaster = 4,
    Creature = 5,
    Scientist = 6,
    GoldMaster = 7,
    EmeraldMaster = 8,
    Astrologer = 9,
    Collector = 11,
    GirlAssistant = 12,
    Councillor = 13,
    Goddess = 14,
    Miller = 15,
    Warlock = 16,
    Architect = 17,
    Librarian = 18,
    Fisher = 19,
    None = 20,
    Sculptor = 21,
    MarketManager = 22,
    Jeweler = 23,
    Inventor = 24,
    Fish = 25,
    WaterMaster = 26,
    Rector = 27,
    Professor = 28,
    Watchmaker = 29,
    Beekeeper = 30,
    Gardener = 31,
    GreenWalker1 = 32,
    GreenWalker2 = 33,
    GreenWalker3 = 34,
    SantaCouncillor = 35,
    TreasureHunter = 36,

    /// <summary>With one eye half open.</summary>
    SleepyGrandmother = 37,
    Grandmother = 38,

    /// <summary>While a frog has them.</summary>
    LibrarianWithoutGlasses = 39,
}
