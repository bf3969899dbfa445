using Game;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Reports;

namespace Quests;

/// <summary>The current quest, from its opening dialogue to its closing one.</summary>
public sealed partial class GameQuestsManager
{
    /// <summary>The opening dialogue is over: the quest begins.</summary>
    public void ApproveQuest()
    {
        if (puzzleState != PuzzleState.NeedApprove || currentQuest is not { } quest)
            return;
        SetPuzzleState(PuzzleState.Started);
        SetQuestState(QuestState.Started);
        progress.Take(quest);
        SaveUsed();
        Changed?.Invoke();
        TownReports.QuestTaken(quest);

        // All its levels may have been won ahead.
        CompleteQuest();
    }

    /// <summary>The player has the reward.</summary>
    public void OnPuzzleQuestRewarded()
    {
        if (currentQuest is not { } quest)
            return;
        SetQuestState(QuestState.Rewarded);
        CompleteQuest();
        SetQuestState(QuestState.FinalDialog);
        TownReports.QuestRewarded(quest);
        if (QuestRewarded is null)
            return;
        Tween.Delay(0, () => QuestRewarded?.Invoke(quest, () => Finish(quest))).Start();
    }

    /// <summary>Books how far the current quest is; it may end the chapter's picture.</summary>
    private void CompleteQuest()
    {
        if (currentQuest is { IsDone: true } quest && puzzleState == PuzzleState.Started)
        {
            if (quest.State == QuestState.Started)
                SetQuestState(QuestState.Completed);
            progress.SetTakenState(quest.State);
            LastCompletedQuest = quest;
            ABTestingData.AddUserData(ABTestingData.FilterType.LastCompleteQuest, quest.ID);
            if (quest.State == QuestState.Finished)
            {
                progress.MarkDone(quest.ID);
                SetPuzzleState(PuzzleState.NotFullfilled);
                currentQuest = null;
                if (HasPuzzleReward && GetCompleteQuestPieces(withPuzzle: true) == GetMaxQuestPieces(withPuzzle: true))
                    SetPuzzleState(PuzzleState.NeedDigging);
            }
        }
        SaveUsed();
    }

    private void Reward(QuestState state)
    {
        SetQuestState(state);
        ContinueRewarding();
        SaveUsed();
    }

    /// <summary>Goes straight on where there is nothing to hand out, or it was handed out before the game was closed.</summary>
    private void ContinueRewarding()
    {
        if (currentQuest is not { } quest || quest is { HasReward: true, State: QuestState.Rewarding } && !State.Player.WasCurrentQuestRewarded)
            return;
        Changed?.Invoke();
        OnPuzzleQuestRewarded();
    }

    private void Finish(PuzzleQuest quest)
    {
        if (!ReferenceEquals(currentQuest, quest) || quest.State == QuestState.Finished)
            return;
        State.Player.QuestStars -= quest.Levels.Count;
        SetQuestState(QuestState.Finished);
        CompleteQuest();
        QuestFinished?.Invoke(quest);
        Changed?.Invoke();
    }
}
