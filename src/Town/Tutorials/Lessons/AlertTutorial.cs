namespace Tutorials;

/// <summary>The player has tapped a quest's bubble too early: says how many stars are missing, and where to win them.</summary>
public sealed class AlertTutorial : Base
{
    private const float ReadingTime = 3, FadingTime = 1;

    protected override IEnumerator<Wait> Run()
    {
        if (Story.CurrentQuest is not { } quest)
            yield break;
        string text = string.Format(Localization.Translate("hud_allert_star"), quest.Levels.Count - quest.DoneLevelsCount);
        tutorial.arrow.Highlight(PartOf(HudPart.Play), HudSide.Left, new(-30, 0));
        tutorial.message.Show(CitizenName.Councillor, text, UsualHeight, -500, isTerm: false);
        for (float time = 0; time < ReadingTime && IsTownFree; time += Time.Delta)
            yield return Wait.Frame;
        HideHint();
        if (IsTownFree)
            yield return Wait.Seconds(FadingTime);
    }
}
