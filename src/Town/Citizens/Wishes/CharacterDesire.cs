using Quests;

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
    public sealed record DesireBuildingDescription(string BuildingId, int MinBuildings, int MaxBuildings, string Phrase);

    public IReadOnlyList<DesireBuildingDescription> PossibleBuildings { get; private init; } = [];
    public DesireRewardType RewardType { get; private init; }
    public SafeInt RewardAmount { get; private init; }

    /// <summary>What he wishes for this time.</summary>
    public string BuildingId { get; internal set; } = "";
    public int BuildingsCreatedCount { get; internal set; }
    public int BuildingsToCreateCount { get; internal set; } = 1;
    public string CharacterPhrase { get; internal set; } = "";

    internal static CharacterDesire From(Table record)
    {
        CharacterDesire read = new()
        {
            QuestId = record.Text(QuestKey),
            Character = (CitizenName)record.Int(CharacterKey),
            PossibleBuildings = [.. record.List(CandidatesKey).OfType<Table>().Select(static one => new DesireBuildingDescription(one.Text("buildingId"), one.Int("minBuilds"), one.Int("maxBuilds"), one.Text("phraseId")))],
            RewardType = (DesireRewardType)record.Int(RewardKey),
            RewardAmount = SafeInt.TryParse(record.Text(AmountKey, "0"), out SafeInt amount) ? amount : 0,
            BuildingId = record.Text(BuildingKey),
            BuildingsCreatedCount = record.Int(BuiltKey),
            BuildingsToCreateCount = record.Int(WishedKey, 1),
            CharacterPhrase = record.Text(PhraseKey),
        };
        read.ReadLife(record);
        return read;
    }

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
