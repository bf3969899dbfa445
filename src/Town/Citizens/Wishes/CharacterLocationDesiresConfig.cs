namespace Citizens;

/// <summary>The lists of what has to be done in the districts, by the quest that wakes them.</summary>
public sealed class CharacterLocationDesiresConfig : BaseGameConfig
{
    public static CharacterLocationDesiresConfig Instance => Load<CharacterLocationDesiresConfig>();

    public IReadOnlyList<CharacterLocationDesire> AllList { get; private set; } = [];

    protected override string GetName() => "default-characters_location_desires";

    protected override void ParseJsonData(Table json) =>
        AllList = [.. json.List("data").Cast<Table>().Select(CharacterLocationDesire.From).OrderBy(static desire => desire.QuestId, StringComparer.Ordinal)];
}
