using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Tutorials;

/// <summary>What the town gains from all that is built and planted in it.</summary>
public sealed class Prestige : Suggestion
{
    protected override IEnumerator<Wait> Run() => Suggest(() =>
    {
        tutorial.arrow.Highlight(Hud.m_PrestigeProgress.Node, HudSide.Bottom, new(0, -26));
        tutorial.message.Show(CitizenName.Councillor, "tutorial_prestige_1", UsualHeight, -486);
    });

    protected internal override void Complete() => Tutorial.StartTutorial(Tutorial.Type.ThirdQuestNew);
}
