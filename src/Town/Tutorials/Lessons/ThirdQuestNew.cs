/*
 * Suggests the play button for as long as the quest loc00q03 is current without a level won.
 */
namespace Tutorials;

/// <summary>A last reminder of where the levels are.</summary>
public sealed class ThirdQuestNew : Suggestion
{
    public const string Invitation = "Tutorial/tutorial_step_80.10";

    /// <summary>
    /// Another current quest, or none, counts as begun too.
    /// </summary>
    private static bool IsQuestBegun => Story.CurrentQuest is not { ID: "loc00q03", DoneLevelsCount: 0 };

    protected override IEnumerator<Wait> Run() => Suggest(Invitation, () => Explain(CitizenName.Councillor, Invitation, PartOf(HudPart.Play)), static () => IsQuestBegun);
}
