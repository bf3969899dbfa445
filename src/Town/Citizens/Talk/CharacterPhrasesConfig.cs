namespace Citizens;

/// <summary>What the people say when they are tapped, and what they say by themselves. It depends on how far the story is.</summary>
public sealed class CharacterPhrasesConfig : BaseGameConfig
{
    /// <summary>The chapter whose phrases are told when the story is over, and by those who have nothing to say about the quest.</summary>
    private const string AfterTheStory = "fin00", QuestAfterTheStory = "fin00q00";

    /// <summary>There stands what nobody knows before the story is over.</summary>
    private const string Outcome = "fin00q01";

    private Dictionary<(string Puzzle, string Quest), CharacterStories[]> byClick = [], byCondition = [];

    public static CharacterPhrasesConfig Instance => Load<CharacterPhrasesConfig>();

    /// <summary>All that anybody ever says, as terms.</summary>
    public IEnumerable<string> Terms => byClick.Values.Concat(byCondition.Values).SelectMany(static people => people)
        .SelectMany(static character => character.Stories).SelectMany(static story => story.Phrases).Select(static phrase => phrase.Term);

    /// <summary>By chance; null for somebody who has nothing to say.</summary>
    /// <param name="told">How the stories began that aren't to come again, the last one last. When there is no other, only that one isn't.</param>
    public CharacterStory? GetRandomStory(PuzzleQuest? quest, CitizenName who, IReadOnlyList<string> told, bool isStoryOver)
    {
        IReadOnlyList<CharacterStory> stories = StoriesOf(who, Find(byClick, quest)) is { Count: > 0 } ofQuest ? ofQuest : StoriesOf(who, Find(byClick, null)) ?? [];
        if (isStoryOver && byClick.TryGetValue((AfterTheStory, Outcome), out CharacterStories[]? people))
            stories = [.. stories, .. StoriesOf(who, people) ?? []];
        CharacterStory[] rest = [.. stories.Where(story => !told.Contains(story.Beginning))];
        if (rest.Length == 0)
            rest = [.. stories.Where(story => story.Beginning != told[^1])];
        return Chance.Pick(rest.Length > 0 ? rest : stories);
    }

    /// <summary>Who has something to say by himself.</summary>
    public IReadOnlyList<CharacterStories> GetCharacters(PuzzleQuest quest) => Find(byCondition, quest) is { Length: > 0 } ofQuest ? ofQuest : Find(byCondition, null);

    protected override string GetName() => "default-characters_phrases";

    private sealed record Form([property: JsonPropertyName("data")] Phrases Phrases);

    private sealed record Phrases([property: JsonPropertyName("phrasesByClick")] IReadOnlyList<Chapter> ByClick, [property: JsonPropertyName("phrasesByCondition")] IReadOnlyList<Chapter> ByCondition);

    private sealed record Chapter([property: JsonPropertyName("id")] string Id, [property: JsonPropertyName("quests")] IReadOnlyList<QuestPhrases> Quests);

    private sealed record QuestPhrases([property: JsonPropertyName("id")] string Id, [property: JsonPropertyName("characters")] CharacterStories[] People);

    protected override void ParseJsonData(string json)
    {
        Phrases phrases = ConfigReader.Read<Form>(json).Phrases;
        (byClick, byCondition) = (ByQuest(phrases.ByClick), ByQuest(phrases.ByCondition));
    }

    private static Dictionary<(string, string), CharacterStories[]> ByQuest(IEnumerable<Chapter> chapters)
    {
        Dictionary<(string, string), CharacterStories[]> found = [];
        foreach (Chapter chapter in chapters)
            foreach (QuestPhrases quest in chapter.Quests)
                found.TryAdd((chapter.Id, quest.Id), quest.People);
        return found;
    }

    /// <summary>A quest's id begins with that of its chapter.</summary>
    private static CharacterStories[] Find(Dictionary<(string, string), CharacterStories[]> tree, PuzzleQuest? quest) =>
        tree.GetValueOrDefault(quest is null ? (AfterTheStory, QuestAfterTheStory) : (quest.ID[..AfterTheStory.Length], quest.ID)) ?? [];

    private static IReadOnlyList<CharacterStory>? StoriesOf(CitizenName who, CharacterStories[] people) => Array.Find(people, character => character.Name == who)?.Stories;
}
