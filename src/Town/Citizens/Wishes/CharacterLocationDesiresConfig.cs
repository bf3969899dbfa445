namespace Citizens;

/// <summary>The lists of what has to be done in the districts, by the quest that wakes them.</summary>
public sealed class CharacterLocationDesiresConfig : BaseGameConfig
{
    public static CharacterLocationDesiresConfig Instance => Load<CharacterLocationDesiresConfig>();

    public IReadOnlyList<CharacterLocationDesire> AllList { get; private set; } = [];

    protected override string GetName() => "default-characters_location_desires";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<CharacterLocationDesire> Desires);

    protected override void ParseJsonData(string json) => AllList = [.. ConfigReader.Read<Form>(json).Desires.OrderBy(static desire => desire.QuestId, StringComparer.Ordinal)];
}
