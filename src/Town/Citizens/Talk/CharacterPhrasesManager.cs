namespace Citizens;

/// <summary>
/// Chooses what somebody says when he is tapped. One speaks at a time, and tells his story phrase by phrase while his bubble is up.
/// What somebody says by himself brings the camera to him.
/// </summary>
public sealed class CharacterPhrasesManager(Map map, GameQuestsManager quests)
{
    private const float ConditionPhraseZoom = 4.2f, ConditionPhraseZoomTime = 1;

    /// <summary>How the stories began that each has told in this run of the game, since he last had told all.</summary>
    private readonly Dictionary<CitizenName, List<string>> told = [];

    private ITalkingObject? talking;
    private CharacterStory? story;
    private int phrase;

    /// <summary>Listens to somebody who has come to the town.</summary>
    public void OnSpeakerCreated(ITalkingObject speaker)
    {
        speaker.Talk.Clicked += () => OnCharacterClick(speaker);
        speaker.Talk.Muted += () => story = null;
    }

    /// <summary>The player does something else.</summary>
    public void MutePhrases()
    {
        if (Entity.Exists(talking))
            talking.Talk.ShutUp();
    }

    /// <summary>Has somebody say a finished text. Who can't speak when the camera is there, because he is in a door or a house, says nothing.</summary>
    public void ShowConditionPhrase(ITalkingObject speaker, string text)
    {
        speaker.SuppressPopupsForTalking(ConditionPhraseZoomTime);
        map.Run(Speak());

        IEnumerator<Wait> Speak()
        {
            yield return Wait.For(map.mapPanZoom.Visit(ConditionPhraseZoom, speaker.Place, ConditionPhraseZoomTime));
            if (!Entity.Exists(speaker))
                yield break;
            map.MapObjectsController.CancelMovingAndSelection();
            if (!speaker.CanTalk)
            {
                speaker.RevealPopupsAfterTalking();
                yield break;
            }
            SetTalkingCharacter(speaker);
            speaker.Talk.ShowConditionPhrase(text, speaker.RevealPopupsAfterTalking);
        }
    }

    private void OnCharacterClick(ITalkingObject speaker)
    {
        if (State.Current.IsAlien || Stage.Current.IsTaken || map.MapObjectsController.MovingObject != null || !speaker.CanTalk)
            return;
        SetTalkingCharacter(speaker);
        speaker.Talk.Bounce();
        if (speaker.Talk.IsChanging || GetPhrase(speaker.CharName) is not { } text)
            return;
        Sound.Play("text");
        speaker.Talk.TalkOnClick(text);
    }

    private void SetTalkingCharacter(ITalkingObject speaker)
    {
        if (talking == speaker)
            return;
        MutePhrases();
        (talking, story) = (speaker, null);
    }

    private string? GetPhrase(CitizenName who)
    {
        if (story is null || ++phrase >= story.Phrases.Count)
        {
            story = ChooseStory(who);
            phrase = 0;
        }
        return story is { Phrases.Count: > 0 } ? Localization.Translate(story.Phrases[phrase].Term) : null;
    }

    /// <summary>Nobody tells a story again before he has told his others, and then not the last one first.</summary>
    private CharacterStory? ChooseStory(CitizenName who)
    {
        List<string> known = told.TryGetValue(who, out List<string>? before) ? before : told[who] = [];
        CharacterStory? chosen = CharacterPhrasesConfig.Instance.GetRandomStory(quests.CurrentQuest, who, known, quests.IsMainGameComplete && !quests.HasNewPuzzle);
        if (chosen is null)
            return null;
        if (known.Contains(chosen.Beginning))
            known.Clear();
        known.Add(chosen.Beginning);
        return chosen;
    }
}
