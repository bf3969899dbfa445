/*
 * Reads the wishes from a JSON config into AllList, which is empty until ParseJsonData has run.
 */
namespace Citizens;

/// <summary>What people wish for, by the quest that wakes it.</summary>
public sealed class GameCharacterDesiresConfig : BaseGameConfig
{
    public static GameCharacterDesiresConfig Instance => Load<GameCharacterDesiresConfig>();

    public IReadOnlyList<CharacterDesire> AllList { get; private set; } = [];

    protected override string GetName() => "default-characters_desires";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<CharacterDesire> Desires);

    /// <summary>
    /// Ordinal order is the same under every language setting; by it, "q10" comes before "q2".
    /// </summary>
    protected override void ParseJsonData(string json) => AllList = [.. ConfigReader.Read<Form>(json).Desires.OrderBy(static desire => desire.QuestId, StringComparer.Ordinal)];
}
