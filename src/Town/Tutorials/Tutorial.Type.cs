/*
 * Gives lessons the numbers by which Tutorial finds them and the player's save lists those had; a
 * changed number would make old saves credit another lesson.
 */
namespace Tutorials;

public sealed partial class Tutorial
{
    /// <summary>What the player can be taught. Saves hold the numbers.</summary>
    public enum Type
    {
        /// <summary>
        /// Always counts as had, so a lesson whose next is this one ends without a follower.
        /// </summary>
        None = 0,
        FirstQuest = 1,
        SecondQuest = 2,
        ThirdQuest = 3,
        FourthQuest = 4,
        Coins = 5,
        FifthQuest = 6,
        EnterName = 7,
        Puzzle = 8,
        Dust = 10,
        Decoration = 11,
        Prestige = 12,
        Watermill = 13,
        Digging = 14,
        Restoration = 15,
        MapIntro = 20,
        MapFlashback = 21,
        FirstQuestNew = 22,
        SecondQuestNew = 23,
        ToDoList = 24,

        /// <summary>Something from the shop stands in the town.</summary>
        DragObject = 25,
        RewardHouses = 26,
        ThirdQuestNew = 27,
        PuzzleCompleted = 28,
        RestoreAllDecoration = 29,
        /// <summary>
        /// The town's launcher tries it only when RestoreAllDecoration counts as had.
        /// </summary>
        NewLocationStart = 30,
        DailyBonus = 31,
        StarAlert = 32,
        Stock = 33,
        Match3IntroBonus = 40,
        GoddessHide = 50,
    }
}
