namespace Quests;

/// <summary>A thing that the player can find, and how often it was found.</summary>
public record CollectionItemDescription(string Id)
{
    private const string Pictures = "WindowsLumoGUI/Sprites/ContentItems/Collections/";

    public int SortId { get; init; } = -1;

    /// <summary>The term of what is told about it.</summary>
    public string DescId { get; init; } = "";
    public int Count { get; set; }

    public string NameTerm => $"{Id}_name";
    public Sprite Picture => Resources.Load<Sprite>(Pictures + Id)!;

    public static CollectionItemDescription From(Table json) => new(json.Text("id")) { SortId = json.Int("sortid"), DescId = json.Text("descid"), Count = json.Int("count") };

    public Table ToTable() => new() { ["id"] = Id, ["sortid"] = SortId, ["descid"] = DescId, ["count"] = Count };
}
