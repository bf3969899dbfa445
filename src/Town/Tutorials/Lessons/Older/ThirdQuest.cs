namespace Tutorials;

public sealed class ThirdQuest : OlderQuestLesson
{
    protected override int Place => 2;

    protected internal override void Complete() => Tutorial.StartTutorial(Tutorial.Type.Restoration);
}
