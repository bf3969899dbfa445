namespace Quests;

/// <summary>A chapter of the story. Its quests pay the pieces of a picture; when that is whole, what it shows is dug up in the town.</summary>
public sealed record Puzzle([property: JsonPropertyName("id")] string ID)
{
    [JsonPropertyName("quests")] public IReadOnlyList<PuzzleQuest> Quests { get; init; } = [];
    [JsonPropertyName("goal")] public string Goal { get; init; } = "";

    [Spread] public ChapterScroll Scroll { get; init; } = new("", "", "");

    /// <summary>The comics at the chapter's end; empty for none.</summary>
    [JsonPropertyName("cutscene")] public string CutsceneID { get; init; } = "";
    [JsonPropertyName("reward")] public PuzzleRewardDescription Reward { get; init; } = PuzzleRewardDescription.Empty;

    /// <summary>The picture's size in pieces.</summary>
    [JsonPropertyName("cols")] public int Columns { get; init; } = 5;
    [JsonPropertyName("rows")] public int Rows { get; init; } = 2;

    /// <summary>The cell to which the camera goes for the digging.</summary>
    [Spread("digPositionX", "digPositionY")] public Cell DigPosition { get; init; }

    /// <summary>A disabled chapter never begins.</summary>
    [JsonPropertyName("enable")] public bool Enable { get; init; } = true;

    /// <summary>Those who speak in its quests come together in the town meanwhile.</summary>
    [JsonPropertyName("showMeetings")] public bool ShowMeetings { get; init; }

    /// <inheritdoc cref="PuzzleQuest.Copy"/>
    public Puzzle Copy() => this with { Quests = [.. Quests.Select(static quest => quest.Copy())] };

    public PuzzleQuest? GetQuest(string id) => Quests.FirstOrDefault(quest => quest.ID.Equals(id, StringComparison.OrdinalIgnoreCase));

    /// <summary>The quest that pays the piece at a place of the picture. Column 0 is the right one, row 0 the lowest.</summary>
    public PuzzleQuest? GetQuest(int column, int row) => Quests.FirstOrDefault(quest => quest.RewardPuzzlePiece && quest.Piece.Column == column && quest.Piece.Row == row);
}
