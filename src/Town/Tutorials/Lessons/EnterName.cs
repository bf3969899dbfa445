using Quarrowfall.Town.Ui.Names;

namespace Tutorials;

/// <summary>The town can have a name that the player chooses.</summary>
public sealed class EnterName : Suggestion
{
    public const string Invitation = "Tutorial/tutorial_step_02.10";

    protected override IEnumerator<Wait> Run() => Suggest(Invitation, () => Explain(CitizenName.Councillor, Invitation, PartOf(HudPart.TownName)),
        static () => State.Player.EnteredName != "" || DialogsManager.IsWindowActive(EnterNameWindowLUI.WindowName));
}
