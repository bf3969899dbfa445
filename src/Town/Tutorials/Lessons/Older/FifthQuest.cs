namespace Tutorials;

public sealed class FifthQuest : OlderQuestLesson
{
    protected override int Place => 4;
    protected override int Levels => 2;

    protected internal override void Complete() => Tutorial.StartTutorial(Tutorial.Type.Digging);
}
