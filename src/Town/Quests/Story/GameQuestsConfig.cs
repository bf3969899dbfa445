using System.Globalization;
using System.Text;
using MatchGame;

namespace Quests;

/// <summary>
/// The whole story. The game keeps a copy of it in the data folder, so that a chapter that has begun doesn't change under the player
/// when a new story comes; the copy is renewed between two chapters.
/// </summary>
public sealed class GameQuestsConfig : BaseGameConfig
{
    /// <summary>The preference that says which version of the game has made the copy.</summary>
    private const string CacheVersion = "questsVersion";

    private static string CacheFile => Path.Combine(Device.DataFolder, "default_quests.json");

    /// <summary>In the order of the story.</summary>
    public IReadOnlyList<Puzzle> Puzzles { get; private set; } = [];

    public IEnumerable<PuzzleQuest> Quests => Puzzles.SelectMany(static puzzle => puzzle.Quests);
    public IEnumerable<QuestLevel> Levels => Quests.SelectMany(static quest => quest.Levels);

    protected override string GetName() => "default_quests";

    /// <summary>Reads the copy; if that can't count, the story that counts now.</summary>
    public void Load()
    {
        // The game's own story is never refused; but a download that has rewritten its words brings another.
        if (!TryReadCopy() || Quests.SelectMany(LinesOf).Any(IsSilent))
            Refresh();
    }

    /// <summary>Takes over the story that counts now, and renews the copy.</summary>
    public void Refresh()
    {
        LoadInGame();

        // While a newer download is refused, the one before it goes on, and only the copy still has that.
        if (IsOwn(Text) && Versions.First() != Text && TryReadCopy())
            return;
        if (SealedText.Write(CacheFile, Encoding.UTF8.GetBytes(Text)))
            Preferences.Set(CacheVersion, Device.GameVersion);
    }

    public static void ForceClearQuestCache() => SafeFile.Delete(CacheFile);

    public Puzzle? GetPuzzleById(string id) => Puzzles.FirstOrDefault(puzzle => puzzle.ID.Equals(id, StringComparison.OrdinalIgnoreCase));

    private sealed record Form([property: JsonPropertyName("quest")] IReadOnlyList<Puzzle> Puzzles);

    protected override void ParseJsonData(string json)
    {
        IReadOnlyList<Puzzle> puzzles = ConfigReader.Read<Form>(json).Puzzles;
        if (puzzles.Count == 0)
            throw new InvalidDataException("There is no story.");
        if (puzzles.FirstOrDefault(static puzzle => !IsWhole(puzzle)) is { } wrong)
            throw new InvalidDataException($"The chapter \"{wrong.ID}\" has no id, no quests, or quests or levels without ids.");

        // A download may have broken off before the levels and words, or was withdrawn and has taken them with it. Behind the game's own story there is no other.
        IEnumerable<QuestLevel> levels = puzzles.SelectMany(static puzzle => puzzle.Quests).SelectMany(static quest => quest.Levels);
        if (levels.FirstOrDefault(static level => !LevelSource.Exists(level.ID)) is { } missing && !IsOwn(json))
            throw new InvalidDataException($"The story's level \"{missing.ID}\" isn't there.");

        // One forgotten line neither keeps a newer story away, nor takes its chapter from those who play it.
        if (puzzles.SelectMany(static puzzle => puzzle.Quests).FirstOrDefault(IsMute) is { } mute && !IsOwn(json))
            throw new InvalidDataException($"The words of the story's quest \"{mute.ID}\" aren't there.");
        Puzzles =
        [
            .. puzzles.OrderBy(static puzzle => NumberOf(puzzle.ID, "loc"))
                .Select(static puzzle => puzzle with { Quests = [.. puzzle.Quests.OrderBy(quest => NumberOf(quest.ID, puzzle.ID + "q"))] }),
        ];
    }

    /// <summary>False without one, when it is damaged, and in a new version of the game: that may have other levels than the old story names.</summary>
    private bool TryReadCopy() => Preferences.GetText(CacheVersion) == Device.GameVersion && TryRead(CacheFile);

    /// <summary>The stories of downloads, and at last the game's own.</summary>
    private IEnumerable<string> Versions => Resources.LoadVersions<string>($"configs/{GetName()}");

    private bool IsOwn(string json) => json == Versions.Last();

    /// <summary>The story goes by the numbers in the ids: loc2 comes before loc10, and loc01q03 before loc01q12.</summary>
    private static int NumberOf(string id, string prefix)
    {
        if (int.TryParse(id.Replace(prefix, ""), NumberStyles.None, CultureInfo.InvariantCulture, out int number))
            return number;
        Log.Error($"Error puzzle id {id}, check form loc{{num}}");
        return int.MaxValue;
    }

    private static IEnumerable<DialogMessage> LinesOf(PuzzleQuest quest) => quest.StartDialog.Dialog.Concat(quest.FinishDialog.Dialog);

    private static bool IsMute(PuzzleQuest quest) => LinesOf(quest).Any() && LinesOf(quest).All(IsSilent);

    /// <summary>The present texts lack it in every language, not only in the player's: who changes that goes on in his chapter.</summary>
    private static bool IsSilent(DialogMessage line) => line.IsTerm && !Localization.IsKnown(line.Message);

    private static bool IsWhole(Puzzle puzzle) =>
        puzzle is { ID: not "", Quests.Count: > 0 } && puzzle.Quests.All(static quest => quest.ID != "" && quest.Levels.All(static level => level.ID != ""));
}
