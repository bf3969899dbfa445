/*
 * Leads the player through the chapter's third quest, for one level.
 */
namespace Tutorials;

public sealed class ThirdQuest : OlderQuestLesson
{
    protected override int Place => 2;
}
