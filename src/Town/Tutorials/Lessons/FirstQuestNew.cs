namespace Tutorials;

/// <summary>The first quest: where to play, and where the won stars go.</summary>
public sealed class FirstQuestNew : QuestLesson
{
    protected override PuzzleQuest? Quest => Story.CurrentQuest;
    protected override string PlayTerm => "Tutorial/tutorial_step_30.10";
    protected override string RewardTerm => "Tutorial/tutorial_step_40.10";
    protected override string RewardLesson => "40";
}
