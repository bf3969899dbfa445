/*
 * Brings the picture's button onto the screen, waits until the player opens the picture with it,
 * explains the content and closes the window again. ShowPicture runs inside Perform, and its Turn
 * brings the button, catches touches until the arrow is due and puts the button away.
 */
using Quarrowfall.Town.Reports;

namespace Tutorials;

/// <summary>The first piece of the chapter's picture: where it is, and what it is good for.</summary>
public sealed class Puzzle : Base
{
    private const float PauseBeforeArrow = 0.225f, PauseInWindow = 0.5f, PauseAfter = 0.3f;

    protected override IEnumerator<Wait> Run() => Perform(ShowPicture);

    private IEnumerator<Wait> ShowPicture(Turn turn)
    {
        Node picture = PartOf(HudPart.Picture);
        Button button = picture.Object.Get<Button>()!;
        picture.Object.SetActive(true);
        yield return turn.Bring(HudPart.Picture);
        tutorial.message.Show(CitizenName.Councillor, "Tutorial/tutorial_step_50.10", picture);
        yield return Wait.Seconds(PauseBeforeArrow);
        // The wait below ends only when the picture is open, so touches must come through and the
        // button must work before it.
        turn.CatchesTouches = false;
        button.Enabled = true;
        tutorial.arrow.Highlight(picture);
        yield return Wait.Until(static () => IsPictureOpen);
        TownReports.LessonFollowed("50", "30");
        HideHint();
        button.Enabled = false;
        turn.PutAway(HudPart.Picture);
        yield return Wait.Seconds(PauseInWindow);
        Explain(CitizenName.Councillor, "Tutorial/tutorial_step_50.20", about: DialogsManager.GetWindowReference<PuzzleWindowLGUI>(PuzzleWindowLGUI.WindowName)!.Object.GetInChildren<PuzzleContentController>()!.Node);
        yield return Wait.For(WaitForTap(TutorialMessage.AppearTime, static () => IsPictureOpen));
        tutorial.message.Hide();
        // The wait for a tap also ends when the player closes the window himself; then there is
        // nothing left to hide.
        if (IsPictureOpen)
            DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Hide();
        yield return Wait.Until(static () => !Stage.Current.IsWindowOpen);
        yield return Wait.Seconds(PauseAfter);
    }
}
