namespace Citizens;

/// <summary>What people wish for, by the quest that wakes it.</summary>
public sealed class GameCharacterDesiresConfig : BaseGameConfig
{
    public static GameCharacterDesiresConfig Instance => Load<GameCharacterDesiresConfig>();

    public IReadOnlyList<CharacterDesire> AllList { get; private set; } = [];

    protected override string GetName() => "default-characters_desires";

    protected override void ParseJsonData(Table json) =>
        AllList = [.. json.List("data").Cast<Table>().Select(CharacterDesire.From).OrderBy(static desire => desire.QuestId, StringComparer.Ordinal)];
}
