using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;

namespace Tutorials;

/// <summary>Leads the player through one of the first quests: points at the play button until a level is won, and at the quest's bubble when all are.</summary>
public abstract class QuestLesson : Base
{
    /// <summary>Seconds of the camera's flight to whoever waits for the stars.</summary>
    private const float FlightTime = 1;

    protected abstract PuzzleQuest? Quest { get; }
    protected abstract string PlayTerm { get; }

    protected abstract string RewardTerm { get; }

    /// <summary>The number under which is reported that the player has taken the reward.</summary>
    protected abstract string RewardLesson { get; }

    /// <summary>The next lesson begins where this quest ends, before anybody speaks of another one.</summary>
    protected override IEnumerator<Wait> Run()
    {
        if (Quest is not { } taught || IsFinished())
            yield break;
        yield return Wait.For(Lead(() => IsAt(StoryPhase.Played), () => taught.DoneLevelsCount > 0, PointAtPlay));
        yield return Wait.For(Lead(() => IsAt(StoryPhase.RewardWaits), () => IsAt(StoryPhase.Rewarded) || IsFinished(), PointAtBubble));
        yield return Wait.Until(() => CutSceneManager.Instance.IsDialogPlaying || IsFinished());
        TownReports.LessonFollowed(RewardLesson, "20");
        yield return Wait.Until(IsFinished);

        bool IsAt(StoryPhase phase) => Story.Phase == phase && Story.CurrentQuest?.ID == taught.ID;

        bool IsFinished() => Story.GetQuestCompleteTotalCount(taught.ID) > 0;
    }

    protected virtual void PointAtPlay() => Explain(CitizenName.Councillor, PlayTerm, PartOf(HudPart.Play));

    private void PointAtBubble()
    {
        IQuestObject? giver = Story.QuestObjectsManager.GetCurrentQuestObject();
        if (!Entity.Exists(giver))
            return;
        if (new Hint(RewardTerm).MayBeSaid)
            FlyTo(giver);
        Explain(CitizenName.Councillor, RewardTerm, giver.PopupQuestTouchInstance.Node);
    }

    protected void FlyTo(IQuestObject giver) => map.mapPanZoom.ZoomTo(map.mapPanZoom.Pinch, giver.GetCellPosition(), FlightTime);
}
