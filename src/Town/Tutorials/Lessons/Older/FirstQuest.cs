namespace Tutorials;

/// <summary>The first level begins as soon as the story has said what it is for.</summary>
public sealed class FirstQuest : OlderQuestLesson
{
    protected override int Place => 0;

    protected override IEnumerator<Wait> ShowLevel(PuzzleQuest quest)
    {
        Story.StartFirstPossibleMatch3Level();
        yield break;
    }
}
