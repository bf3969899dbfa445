namespace Tutorials;

/// <summary>The second quest: once more where to play, and where the won stars go.</summary>
public sealed class SecondQuestNew : QuestLesson
{
    protected override PuzzleQuest? Quest => Story.CurrentPuzzle?.GetQuest("loc00q02");
    protected override string PlayTerm => "Tutorial/tutorial_step_60.10";
    protected override string RewardTerm => "Tutorial/tutorial_step_70.10";
    protected override string RewardLesson => "70";

    /// <summary>The words are about the oven, so the player sees it when he hears them first.</summary>
    protected override void PointAtPlay()
    {
        IQuestObject? giver = Story.QuestObjectsManager.GetCurrentQuestObject();
        if (!new Hint(PlayTerm).IsKnown && Entity.Exists(giver))
            FlyTo(giver);
        base.PointAtPlay();
    }

    /// <summary>The shop comes before the next levels, so that something grows in the town meanwhile.</summary>
    protected internal override void Complete()
    {
        if (!Tutorial.StartTutorial(Tutorial.Type.Decoration))
            Tutorial.StartTutorial(Tutorial.Type.ThirdQuestNew);
    }
}
