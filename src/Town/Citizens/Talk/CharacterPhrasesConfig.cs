using Quests;

namespace Citizens;

/// <summary>What somebody tells in one go: a phrase for each tap.</summary>
public sealed record CharacterStory(string Title, IReadOnlyList<string> Phrases);

/// <summary>What the people say when they are tapped. It depends on how far the story is.</summary>
public sealed class CharacterPhrasesConfig : BaseGameConfig
{
    private readonly Dictionary<(string Puzzle, string Quest, CitizenName Who), List<CharacterStory>> storiesByClick = [];

    public static CharacterPhrasesConfig Instance => Load<CharacterPhrasesConfig>();

    /// <summary>All that anybody ever says, as terms.</summary>
    public IEnumerable<string> Terms => storiesByClick.Values.SelectMany(static stories => stories).SelectMany(static story => story.Phrases);

    /// <summary>By chance; null for somebody who has nothing to say in that quest.</summary>
    public CharacterStory? GetRandomStory(string puzzleId, string questId, CitizenName who) =>
        storiesByClick.GetValueOrDefault((puzzleId, questId, who)) is { Count: > 0 } stories ? stories[Chance.Range(0, stories.Count)] : null;

    protected override string GetName() => "default-characters_phrases";

    protected override void ParseJsonData(Table json)
    {
        storiesByClick.Clear();
        foreach (Table puzzle in Tables(json.Inner("data")!, "phrasesByClick"))
            foreach (Table quest in Tables(puzzle, "quests"))
                foreach (Table character in Tables(quest, "characters"))
                    storiesByClick.TryAdd((puzzle.Text("id"), quest.Text("id"), (CitizenName)character.Int("name")), [.. Tables(character, "stories").Select(ReadStory)]);
    }

    private static CharacterStory ReadStory(Table story) => new(story.Text("title"), [.. Tables(story, "phrases").Select(static phrase => phrase.Text("localization"))]);

    private static IEnumerable<Table> Tables(Table record, string key) => record.List(key).Cast<Table>();
}
