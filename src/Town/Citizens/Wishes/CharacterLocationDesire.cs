namespace Citizens;

/// <summary>A list of what has to go from a district: broken things that want to be made whole, and what lies in the way. A chest is paid for all of it.</summary>
public sealed class CharacterLocationDesire : QuestDesire
{
    /// <summary>Things of a kind that the list names.</summary>
    public sealed class DesireBuildingDescription
    {
        [JsonPropertyName("buildingId")] public string BuildingId { get; init; } = "";
        [JsonPropertyName("countInLocation")] public int CountInLocation { get; init; }

        /// <summary>How many of them are gone.</summary>
        [JsonInclude, JsonPropertyName("currentProgress")] public int CurrentProgress { get; private set; }
        public bool IsComplete => CurrentProgress >= CountInLocation;

        internal void CountOne() => CurrentProgress = Math.Min(CurrentProgress + 1, CountInLocation);

        /// <summary>The player may have been faster than the list.</summary>
        internal void CheckPrebuilded(Map map) => CurrentProgress = Math.Max(CountInLocation
            - map.MapObjectsController.Objects.Count(thing => thing.identifier == BuildingId && map.MapCellsController.IsOpen(thing.Cell)), 0);
    }

    /// <param name="Phrase">The term of the list's line.</param>
    public sealed record BuildingsGroupToRestorateDescription([property: JsonPropertyName("phrase")] string Phrase, [property: JsonPropertyName("possiblebuildings")] IReadOnlyList<DesireBuildingDescription> PossibleBuildings)
    {
        public bool IsComplete => PossibleBuildings.All(static building => building.IsComplete);
        public int Progress => PossibleBuildings.Sum(static building => building.CurrentProgress);
        public int Total => PossibleBuildings.Sum(static building => building.CountInLocation);
    }

    [JsonPropertyName("questId")] public override string QuestId { get; init; } = "";
    [JsonPropertyName("character")] public override CitizenName Character { get; init; }

    /// <summary>The term of what the list is about.</summary>
    [JsonPropertyName("generalPhrase")] public string GeneralPhrase { get; init; } = "";
    [JsonPropertyName("possiblebuildings")] public IReadOnlyList<BuildingsGroupToRestorateDescription> Groups { get; init; } = [];
    [JsonInclude, JsonPropertyName("reward")] internal Table RewardRecord { get; init; } = [];

    public CharacterLocationDesireRewardDescription Reward => new(RewardRecord);

    public int CompletedGroupsCount => Groups.Count(static group => group.IsComplete);
    public bool IsEverythingComplete => Groups.All(static group => group.IsComplete);

    internal bool CountDestroyedBuilding(string identifier)
    {
        DesireBuildingDescription[] named = [.. Groups.SelectMany(static group => group.PossibleBuildings).Where(building => building.BuildingId == identifier && !building.IsComplete)];
        foreach (DesireBuildingDescription building in named)
            building.CountOne();
        return named.Length > 0;
    }
}
