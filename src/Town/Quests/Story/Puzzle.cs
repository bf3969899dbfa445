using Quarrowfall.Player.Rewards;

namespace Quests;

/// <summary>A chapter of the story. Its quests pay the pieces of a picture; when that is whole, what it shows is dug up in the town.</summary>
public sealed record Puzzle(string ID)
{
    public IReadOnlyList<PuzzleQuest> Quests { get; init; } = [];
    public string Goal { get; init; } = "";

    /// <summary>The chapter's scroll: its picture, and the terms of its name and text.</summary>
    public (string PictureID, string Name, string Description) Scroll { get; init; }

    /// <summary>The comics at the chapter's end; empty for none.</summary>
    public string CutsceneID { get; init; } = "";
    public PuzzleRewardDescription Reward { get; init; } = PuzzleRewardDescription.Empty;

    /// <summary>The picture's size in pieces.</summary>
    public int Columns { get; init; } = 5;
    public int Rows { get; init; } = 2;

    /// <summary>The cell to which the camera goes for the digging.</summary>
    public Vector2 DigPosition { get; init; }

    /// <summary>A disabled chapter never begins.</summary>
    public bool Enable { get; init; } = true;

    /// <summary>Those who speak in its quests come together in the town meanwhile.</summary>
    public bool ShowMeetings { get; init; }

    /// <inheritdoc cref="PuzzleQuest.Copy"/>
    public Puzzle Copy() => this with { Quests = [.. Quests.Select(static quest => quest.Copy())] };

    public PuzzleQuest? GetQuest(string id) => Quests.FirstOrDefault(quest => quest.ID.Equals(id, StringComparison.OrdinalIgnoreCase));

    /// <summary>The quest that pays the piece at a place of the picture. Column 0 is the right one, row 0 the lowest.</summary>
    public PuzzleQuest? GetQuest(int column, int row) => Quests.FirstOrDefault(quest => quest.RewardPuzzlePiece && quest.Piece.Column == column && quest.Piece.Row == row);

    /// <summary>Throws where the record lacks what every chapter has.</summary>
    internal static Puzzle From(Table json)
    {
        string id = json.Text("id");
        List<PuzzleQuest> quests = [.. json.List("quests").Select(static quest => PuzzleQuest.From((Table)quest!))];
        if (id == "" || quests.Count == 0 || quests.Exists(static quest => quest.ID == "" || quest.Levels.Any(static level => level.ID == "")))
            throw new InvalidDataException($"The chapter \"{id}\" has no id, no quests, or quests or levels without ids.");
        return new(id)
        {
            Quests = [.. quests.OrderBy(quest => StoryOrder.NumberOf(quest.ID, id + "q"))],
            Goal = json.Text("goal"),
            Scroll = (json.Text("scrollPictureId"), json.Text("scroll"), json.Text("scrollDescr")),
            CutsceneID = json.Text("cutscene"),
            Reward = PuzzleRewardDescription.From(json.Inner("reward")),
            Columns = json.Int("cols", 5),
            Rows = json.Int("rows", 2),
            DigPosition = new(json.Int("digPositionX"), json.Int("digPositionY")),
            Enable = json.Bool("enable", true),
            ShowMeetings = json.Bool("showMeetings"),
        };
    }
}
