namespace Tutorials;

/// <summary>The first picture is whole: where it shows what to dig up. The story waits for that, so the hint does too.</summary>
public class PuzzleCompleted : Base
{
    protected virtual CitizenName Speaker => CitizenName.Councillor;
    protected virtual string OpenTerm => "Tutorial/tutorial_step_90.10";

    /// <summary>Empty when the arrow says enough.</summary>
    protected virtual string DigTerm => "";

    private static bool IsOver => Story.Phase != StoryPhase.ChestWaits;
    protected override IEnumerator<Wait> Run()
    {
        while (!IsOver)
        {
            yield return Wait.For(Lead(static () => true, static () => IsOver || IsPictureOpen, () => Explain(Speaker, OpenTerm, PartOf(HudPart.Picture))));
            if (IsPictureOpen)
            {
                Node dig = DialogsManager.GetWindowReference<PuzzleWindowLGUI>(PuzzleWindowLGUI.WindowName)!.DigButton;
                tutorial.arrow.Highlight(dig);
                if (DigTerm != "")
                    Explain(Speaker, DigTerm, about: dig);
            }
            yield return Wait.Until(static () => !IsPictureOpen);
            HideHint();
        }
    }
}
