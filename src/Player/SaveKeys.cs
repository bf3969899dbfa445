namespace Game;

/// <summary>The names under which saves hold the player's values. They are older than the game's own names and never change: a new one begins anew for everybody.</summary>
public static class SaveKeys
{
    public const string AcceptPolicy = "accept_policy";
    public const string BonusPrestige = "bonus_prestige";
    public const string EnteredName = "entered_name";
    public const string FirstRunDate = "first-run-date";
    public const string Flags = "PrefsFlagsValues";
    public const string HelpDesires = "helpDesires";
    public const string HelpGiven = "helpgiven";
    public const string HelpReceived = "helpreceived";
    public const string Hints = "hints";
    public const string HighestPrestigeRank = "highest_prestige_rank_ever";
    public const string IsScientistCreature = "isScientistCreature";
    public const string IsStatueInClouds = "crystal-statue_has_clouds";
    public const string LastOpenLocationId = "lastOpenLocation";
    public const string LastSaveTime = "lastsavetime";
    public const string Level = "level";
    public const string Map = "map";
    public const string MapVersion = "mapVersion";
    public const string Name = "name";
    public const string Prestige = "prestige";
    public const string PrestigeRank = "prestige_rank";
    public const string PurchasesCount = "purchases";
    public const string RatedApp = "rated_app";
    public const string SaveCounter = "savecounter";
    public const string SeenCinematic = "seen_cinematic";
    public const string Tutorials = "tutorials";
    public const string UsedCompositeItemsCollections = "usedCompositeCollections";
    public const string UsedDesires = "usedDesires";
    public const string UsedGameAchivments = "usedGameAchivments";
    public const string UsedLocationDesires = "usedLocationDesires";
    public const string UsedPrestigeRanks = "usedRanks";
    public const string UsedQuests = "citizenTasks";
    public const string UsedSingleItemsCollections = "usedCollections";
    public const string WasCurrentQuestRewarded = "wasCurrentQuestRewarded";
}
