namespace Tutorials;

/// <summary>The first piece of the chapter's picture: where it is, and what it is good for.</summary>
public sealed class Puzzle : Base
{
    private const float PauseBeforeArrow = 0.225f, PauseInWindow = 0.5f, PauseAfter = 0.3f;

    /// <summary>Over the pieces that are still missing.</summary>
    private const float HeightInWindow = 0.4f;

    private static bool IsPictureOpen => DialogsManager.IsWindowActive(PuzzleWindowLGUI.WindowName);

    protected override IEnumerator<Wait> Run() => Perform(ShowPicture);

    private IEnumerator<Wait> ShowPicture(Turn turn)
    {
        Node picture = PartOf(HudPart.Picture);
        Button button = picture.Object.Get<Button>()!;
        picture.Object.SetActive(true);
        yield return turn.Bring(HudPart.Picture);
        tutorial.message.Show(CitizenName.Councillor, "Tutorial/tutorial_step_50.10", UsualHeight, -486);
        yield return Wait.Seconds(PauseBeforeArrow);
        turn.CatchesTouches = false;
        button.Enabled = true;
        tutorial.arrow.Highlight(picture, HudSide.Top, new(0, 20));
        yield return Wait.Until(static () => IsPictureOpen);
        tutorial.arrow.Hide();
        button.Enabled = false;
        turn.PutAway(HudPart.Picture);
        yield return Wait.Seconds(PauseInWindow);
        tutorial.message.Show(CitizenName.Councillor, "Tutorial/tutorial_step_50.20", HeightInWindow, -440);
        yield return Wait.For(WaitForTap(TutorialMessage.AppearTime, static () => IsPictureOpen));
        tutorial.message.Hide();
        if (IsPictureOpen)
            DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Hide();
        yield return Wait.Until(static () => !Stage.Current.IsWindowOpen);
        yield return Wait.Seconds(PauseAfter);
    }

    protected internal override void Complete() => Tutorial.StartTutorial(Tutorial.Type.SecondQuestNew);
}
