namespace Tutorials;

/// <summary>The quest after the curse. The flashback tells of the curse itself.</summary>
public sealed class SecondQuest : OlderQuestLesson
{
    protected override int Place => 1;
}
