namespace Tutorials;

/// <summary>A last reminder of where the levels are.</summary>
public sealed class ThirdQuestNew : QuestLesson
{
    protected override PuzzleQuest? Quest => Story.CurrentPuzzle?.GetQuest("loc00q03");
    protected override string PlayTerm => "Tutorial/tutorial_step_80.10";
}
