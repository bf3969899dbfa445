using Type = Tutorials.Tutorial.Type;

namespace Tutorials;

/// <summary>Chooses the lesson that is due each time the player comes to the town, or gets on in the story there.</summary>
public static class TutorialOnTownLoadLauncher
{
    private const string FirstChapter = "loc00", FirstQuest = "loc00q01", FirstQuestInOrchard = "loc01q01";

    private static readonly Type[] Chain = [Type.MapIntro, Type.MapFlashback, Type.FirstQuestNew, Type.Puzzle, Type.SecondQuestNew];

    /// <summary>What there is besides levels, and the quest or chapter after which the player hears of it.</summary>
    private static readonly (Type Lesson, string Quest)[] Later =
    [
        // The next chapter begins with it, so it comes before what the player may have missed.
        (Type.RestoreAllDecoration, "loc00"),

        // Whoever comes home gets something each day from then on. What only wants to be read can wait for that.
        (Type.DailyBonus, "loc00q03"),
        (Type.Decoration, "loc00q02"),
        (Type.Prestige, "loc00q02"),
        (Type.ThirdQuestNew, "loc00q02"),
        (Type.EnterName, "loc00q04"),
        (Type.Stock, "loc00q05"),
        (Type.ToDoList, FirstQuestInOrchard),
    ];

    public static void TryToLaunchTutorials(GameQuestsManager story)
    {
        if (State.Current.IsAlien)
            return;

        // Who is further doesn't need to be told how it begins.
        if (!Tutorial.IsTutorialPlayed(Type.FirstQuestNew) && (story.IsMainGameComplete || story.CurrentPuzzle is { ID: not FirstChapter }))
            Tutorial.CompleteAllTutorials();
        else if (!Tutorial.IsTutorialPlayed(Type.FirstQuestNew) && story.GetQuestCompleteTotalCount(FirstQuest) > 0)
            Tutorial.CompleteSomeTutorials(Chain);

        if (Chain.Any(Tutorial.StartTutorial))
            return;
        if (story.Phase == StoryPhase.ChestWaits && Tutorial.StartTutorial(Type.PuzzleCompleted))
            return;

        // It follows the orchard's restoration, but the game may have ended in between.
        if (story.CurrentQuest is { ID: FirstQuestInOrchard } && Tutorial.IsTutorialPlayed(Type.RestoreAllDecoration) && Tutorial.StartTutorial(Type.NewLocationStart))
            return;
        _ = Later.Any(later => story.GetQuestCompleteTotalCount(later.Quest) > 0 && Tutorial.StartTutorial(later.Lesson));
    }
}
