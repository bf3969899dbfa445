namespace Quests;

/// <summary>A thing that the player can find, and how often it was found.</summary>
public record CollectionItemDescription([property: JsonPropertyName("id")] string Id)
{
    private const string Pictures = "WindowsLumoGUI/Sprites/ContentItems/Collections/";

    [JsonPropertyName("sortid")] public int SortId { get; init; } = -1;

    /// <summary>The term of what is told about it.</summary>
    [JsonPropertyName("descid")] public string DescId { get; init; } = "";
    [JsonPropertyName("count")] public int Count { get; set; }

    public string NameTerm => $"{Id}_name";
    public Sprite Picture => Resources.Load<Sprite>(Pictures + Id)!;

    public Table ToTable() => new() { ["id"] = Id, ["sortid"] = SortId, ["descid"] = DescId, ["count"] = Count };
}
