using Quests;

namespace Citizens;

/// <summary>What the people say when they are tapped, and what they say by themselves. It depends on how far the story is.</summary>
public sealed class CharacterPhrasesConfig : BaseGameConfig
{
    /// <summary>The chapter whose phrases are told when the story is over, and by those who have nothing to say about the quest.</summary>
    private const string AfterTheStory = "fin00", QuestAfterTheStory = "fin00q00";

    private Dictionary<(string Puzzle, string Quest), CharacterStories[]> byClick = [], byCondition = [];

    public static CharacterPhrasesConfig Instance => Load<CharacterPhrasesConfig>();

    /// <summary>All that anybody ever says, as terms.</summary>
    public IEnumerable<string> Terms => byClick.Values.Concat(byCondition.Values).SelectMany(static people => people)
        .SelectMany(static character => character.Stories).SelectMany(static story => story.Phrases).Select(static phrase => phrase.Term);

    /// <summary>By chance; null for somebody who has nothing to say. Without a quest the story is over.</summary>
    public CharacterStory? GetRandomStory(PuzzleQuest? quest, CitizenName who) =>
        StoriesOf(who, Find(byClick, quest)) is { Count: > 0 } ofQuest ? ofQuest[Chance.Range(0, ofQuest.Count)]
        : StoriesOf(who, Find(byClick, null)) is { Count: > 0 } others ? others[Chance.Range(0, others.Count)] : null;

    /// <summary>Who has something to say by himself.</summary>
    public IReadOnlyList<CharacterStories> GetCharacters(PuzzleQuest quest) => Find(byCondition, quest) is { Length: > 0 } ofQuest ? ofQuest : Find(byCondition, null);

    protected override string GetName() => "default-characters_phrases";

    protected override void ParseJsonData(Table json)
    {
        Table data = json.Inner("data")!;
        (byClick, byCondition) = (Read(data.List("phrasesByClick")), Read(data.List("phrasesByCondition")));
    }

    private static Dictionary<(string, string), CharacterStories[]> Read(List<object?> puzzles)
    {
        Dictionary<(string, string), CharacterStories[]> read = [];
        foreach (Table puzzle in puzzles.Cast<Table>())
            foreach (Table quest in puzzle.List("quests").Cast<Table>())
                read.TryAdd((puzzle.Text("id"), quest.Text("id")), [.. quest.List("characters").Cast<Table>().Select(CharacterStories.From)]);
        return read;
    }

    /// <summary>A quest's id begins with that of its chapter.</summary>
    private static CharacterStories[] Find(Dictionary<(string, string), CharacterStories[]> tree, PuzzleQuest? quest) =>
        tree.GetValueOrDefault(quest is null ? (AfterTheStory, QuestAfterTheStory) : (quest.ID[..AfterTheStory.Length], quest.ID)) ?? [];

    private static IReadOnlyList<CharacterStory>? StoriesOf(CitizenName who, CharacterStories[] people) => Array.Find(people, character => character.Name == who)?.Stories;
}
