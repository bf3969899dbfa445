using MatchGame;

namespace Quests;

/// <summary>Owns what knows of the town's story, in the town and on the board.</summary>
public sealed class GameQuestsSingleton : Singleton<GameQuestsSingleton>, IQuests
{
    private GameQuestsManager? questsManager;

    public GameQuestsManager QuestsManager => questsManager ??= new();

    bool IQuests.AreLevelsComplete => QuestsManager.IsLevelsComplete;

    int IQuests.CompletionsOf(string questId) => QuestsManager.GetQuestCompleteTotalCount(questId);

    string IQuests.CurrentQuestId => QuestsManager.CurrentQuestAnalyticId;

    int IQuests.GetFirstUncompletedLevel() => QuestsManager.GetFirstUncompletedLevel();

    void IQuests.StartFirstPossibleMatch3Level() => QuestsManager.StartFirstPossibleMatch3Level();

    /// <summary>The player has left a level; the story takes in its result when the town is there.</summary>
    public void NotifyForCompletedMatch3() => QuestsManager.M3State = Match3State.Match3Finished;

    protected override void OnCreated()
    {
        Services.Quests = this;
        Match3ResultAdapter.Finished += NotifyForCompletedMatch3;
    }

    protected override void OnDestroyed() => Match3ResultAdapter.Finished -= NotifyForCompletedMatch3;

    protected override void OnQuit() => questsManager?.Events.NoteTime();
}
