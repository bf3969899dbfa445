namespace Tutorials;

/// <summary>The player has tapped a quest's bubble too early: says how many stars are missing, and where to win them.</summary>
public sealed class AlertTutorial : Base
{
    /// <summary>Also while something still flies to the player and others wait for that.</summary>
    private bool CanBeRead => Stage.Current is { IsOpen: true, IsTaken: false, AreTouchesHeld: false } && !map.IsPlacing;

    protected override IEnumerator<Wait> Run()
    {
        if (Story.CurrentQuest is not { } quest)
            yield break;
        IsWaiting = true;
        string text = string.Format(Localization.Translate("hud_allert_star"), quest.Levels.Count - quest.DoneLevelsCount);
        tutorial.arrow.Highlight(PartOf(HudPart.Play));
        tutorial.message.Show(CitizenName.Councillor, text, PartOf(HudPart.Play), isTerm: false);
        for (float left = ReadingTime.Of(text); left > 0 && CanBeRead; left -= Time.Delta)
            yield return Wait.Frame;
    }

    /// <summary>A hint that has made way for it comes back.</summary>
    protected internal override void Complete() => TutorialOnTownLoadLauncher.TryToLaunchTutorials(Story);
}
