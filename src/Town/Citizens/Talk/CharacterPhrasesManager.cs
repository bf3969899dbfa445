using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Citizens;

/// <summary>Chooses what somebody says when he is tapped. One of the people talks at a time, and tells his story phrase by phrase while his bubble is up.</summary>
public sealed class CharacterPhrasesManager(GameQuestsManager quests)
{
    /// <summary>The chapter whose phrases are told when the story is over, and by those who have nothing to say about the quest.</summary>
    private const string AfterTheStory = "fin00", QuestAfterTheStory = "fin00q00";

    private ScenarioCitizen? talking;
    private CharacterStory? story;
    private int phrase;

    public void OnCitizenCreated(ScenarioCitizen citizen)
    {
        citizen.Clicked += OnCharacterClick;
        citizen.Talk.Muted += () => story = null;
    }

    /// <summary>The player does something else.</summary>
    public void MutePhrases()
    {
        if (talking != null)
            talking.Talk.ShutUp();
    }

    private void OnCharacterClick(ScenarioCitizen citizen)
    {
        if (State.Current.IsAlien || CutSceneManager.Instance.IsDialogPlaying || !citizen.CanTalk)
            return;
        if (talking != citizen)
            MutePhrases();
        talking = citizen;
        Sound.Play("text");
        if (GetPhrase(citizen.CharName) is { } text)
            citizen.Talk.TalkOnClick(text);
    }

    private string? GetPhrase(CitizenName who)
    {
        if (story is null || ++phrase >= story.Phrases.Count)
        {
            story = GetNewStory(who);
            phrase = 0;
        }
        return story is null ? null : Localization.Translate(story.Phrases[phrase]);
    }

    private CharacterStory? GetNewStory(CitizenName who)
    {
        CharacterPhrasesConfig config = CharacterPhrasesConfig.Instance;
        CharacterStory? ofQuest = quests is { CurrentPuzzle: { } puzzle, CurrentQuest: { } quest } ? config.GetRandomStory(puzzle.ID, quest.ID, who) : null;
        return ofQuest ?? config.GetRandomStory(AfterTheStory, QuestAfterTheStory, who);
    }
}
