/*
 * Leads the player through the chapter's fourth quest until two levels are won.
 */
namespace Tutorials;

public sealed class FourthQuest : OlderQuestLesson
{
    protected override int Place => 3;
    protected override int Levels => 2;
}
