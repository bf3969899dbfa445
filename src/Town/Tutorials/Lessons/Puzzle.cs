using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Tutorials;

/// <summary>The first piece of the chapter's picture: where it is, and what it is good for.</summary>
public sealed class Puzzle : Base
{
    private const float PauseBeforeArrow = 0.225f, PauseInWindow = 0.5f, PauseAfter = 0.3f;

    /// <summary>Over the pieces that are still missing.</summary>
    private const float HeightInWindow = 0.4f;

    protected internal override bool HoldsStory => true;

    protected override IEnumerator<Wait> Run()
    {
        Node picture = PartOf(HudPart.Picture);
        Button button = picture.Object.Get<Button>()!;
        yield return Wait.Until(static () => GameScreen.Current is { IsCovered: false, IsMoving: false });
        yield return GameScreen.Current.Hide();
        GameScreen.Current.IsHeld = true;
        picture.Object.SetActive(true);
        yield return GameScreen.Current.Slide(HudPart.Picture, isShown: true);
        tutorial.message.Show(CitizenName.Councillor, "Tutorial/tutorial_step_50.10", UsualHeight, -486);
        yield return Wait.Seconds(PauseBeforeArrow);
        button.Enabled = true;
        tutorial.arrow.Highlight(picture, HudSide.Top, new(0, 20));
        yield return Wait.Until(static () => DialogsManager.IsWindowActive(PuzzleWindowLGUI.WindowName));
        tutorial.arrow.Hide();
        button.Enabled = false;
        GameScreen.Current.Slide(HudPart.Picture, isShown: false);
        yield return Wait.Seconds(PauseInWindow);
        tutorial.message.Show(CitizenName.Councillor, "Tutorial/tutorial_step_50.20", HeightInWindow, -440);
        yield return Wait.For(WaitForTap(TutorialMessage.AppearTime));
        tutorial.message.Hide();
        if (DialogsManager.IsWindowActive(PuzzleWindowLGUI.WindowName))
            DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Hide();
        yield return Wait.Until(static () => !DialogsManager.IsAnyWindowActive());
        yield return Wait.Seconds(PauseAfter);
    }

    protected internal override void Complete()
    {
        GameScreen.Current.IsHeld = false;

        // A quest that has yet to be told brings the screen back itself.
        if (Story.CurrentQuest is { State: not QuestState.WaitingDialog })
            GameScreen.Current.Show();
        Tutorial.StartTutorial(Tutorial.Type.SecondQuestNew);
    }
}
