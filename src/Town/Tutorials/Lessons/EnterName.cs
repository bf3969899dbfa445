using Quarrowfall.Town.Ui.Names;

namespace Tutorials;

/// <summary>The town can have a name that the player chooses.</summary>
public sealed class EnterName : Suggestion
{
    protected override IEnumerator<Wait> Run()
    {
        if (State.Player.EnteredName != "")
            yield break;
        yield return Wait.For(Suggest(() => Explain(CitizenName.Councillor, "Tutorial/tutorial_step_02.10", PartOf(HudPart.TownName)),
            static () => DialogsManager.IsWindowActive(EnterNameWindowLUI.WindowName)));
    }
}
