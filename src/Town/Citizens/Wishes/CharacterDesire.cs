namespace Citizens;

/// <summary>Somebody wishes for some copies of a decoration, and pays in prestige or coins.</summary>
public sealed class CharacterDesire : QuestDesire
{
    private const string QuestKey = "questid", CharacterKey = "char", CandidatesKey = "possiblebuildings", RewardKey = "rewardtype", AmountKey = "rewardamount";
    private const string BuildingKey = "buildingid", BuiltKey = "curbuilds", WishedKey = "builds", PhraseKey = "phrase";

    public enum DesireRewardType
    {
        Prestige,
        PremiumCurrency,
    }

    /// <summary>What he may wish for.</summary>
    /// <param name="MaxBuildings">One more than the largest number.</param>
    /// <param name="Phrase">The term of what he says about it.</param>
    public sealed record DesireBuildingDescription(
        [property: JsonPropertyName("buildingId")] string BuildingId,
        [property: JsonPropertyName("minBuilds")] int MinBuildings,
        [property: JsonPropertyName("maxBuilds")] int MaxBuildings,
        [property: JsonPropertyName("phraseId")] string Phrase);

    [JsonPropertyName(QuestKey)] public override string QuestId { get; init; } = "";
    [JsonPropertyName(CharacterKey)] public override CitizenName Character { get; init; }

    [JsonPropertyName(CandidatesKey)] public IReadOnlyList<DesireBuildingDescription> PossibleBuildings { get; init; } = [];
    [JsonPropertyName(RewardKey)] public DesireRewardType RewardType { get; init; }
    [JsonPropertyName(AmountKey)] public SafeInt RewardAmount { get; init; }

    /// <summary>What he wishes for this time.</summary>
    [JsonInclude, JsonPropertyName(BuildingKey)] public string BuildingId { get; internal set; } = "";
    [JsonInclude, JsonPropertyName(BuiltKey)] public int BuildingsCreatedCount { get; internal set; }
    [JsonInclude, JsonPropertyName(WishedKey)] public int BuildingsToCreateCount { get; internal set; } = 1;
    [JsonInclude, JsonPropertyName(PhraseKey)] public string CharacterPhrase { get; internal set; } = "";

    internal override Table ToTable()
    {
        Table record = new()
        {
            [QuestKey] = QuestId,
            [CharacterKey] = (int)Character,
            [CandidatesKey] = PossibleBuildings.Select(static one => (object?)new Table { ["buildingId"] = one.BuildingId, ["minBuilds"] = one.MinBuildings, ["maxBuilds"] = one.MaxBuildings, ["phraseId"] = one.Phrase }).ToList(),
            [RewardKey] = (int)RewardType,
            [AmountKey] = $"{RewardAmount}",
            [BuildingKey] = BuildingId,
            [BuiltKey] = BuildingsCreatedCount,
            [WishedKey] = BuildingsToCreateCount,
            [PhraseKey] = CharacterPhrase,
        };
        WriteLife(record);
        return record;
    }
}
