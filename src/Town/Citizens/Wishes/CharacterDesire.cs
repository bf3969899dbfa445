namespace Citizens;

/// <summary>Somebody wishes for some copies of a decoration, and pays in prestige or coins.</summary>
public sealed class CharacterDesire : QuestDesire
{
    public enum DesireRewardType
    {
        Prestige = 0,
        PremiumCurrency = 1,
    }

    /// <summary>What he may wish for.</summary>
    /// <param name="MaxBuildings">One more than the largest number.</param>
    /// <param name="Phrase">The term of what he says about it.</param>
    public sealed record DesireBuildingDescription(
        [property: JsonPropertyName("buildingId")] string BuildingId,
        [property: JsonPropertyName("minBuilds")] int MinBuildings,
        [property: JsonPropertyName("maxBuilds")] int MaxBuildings,
        [property: JsonPropertyName("phraseId")] string Phrase);

    [JsonPropertyName("questid")] public override string QuestId { get; init; } = "";
    [JsonPropertyName("char")] public override CitizenName Character { get; init; }

    [JsonPropertyName("possiblebuildings")] public IReadOnlyList<DesireBuildingDescription> PossibleBuildings { get; init; } = [];
    [JsonPropertyName("rewardtype")] public DesireRewardType RewardType { get; init; }
    [JsonPropertyName("rewardamount")] public SafeInt RewardAmount { get; init; }

    /// <summary>What he wishes for this time.</summary>
    [JsonInclude, JsonPropertyName("buildingid")] public string BuildingId { get; internal set; } = "";
    [JsonInclude, JsonPropertyName("curbuilds")] public int BuildingsCreatedCount { get; internal set; }
    [JsonInclude, JsonPropertyName("builds")] public int BuildingsToCreateCount { get; internal set; } = 1;
    [JsonInclude, JsonPropertyName("phrase")] public string CharacterPhrase { get; internal set; } = "";
}
