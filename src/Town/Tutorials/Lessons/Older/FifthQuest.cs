/*
 * Leads the player through the chapter's fifth quest until two levels are won.
 */
namespace Tutorials;

public sealed class FifthQuest : OlderQuestLesson
{
    protected override int Place => 4;
    protected override int Levels => 2;
}
