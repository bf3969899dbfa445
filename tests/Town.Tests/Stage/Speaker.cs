using Game;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Quarrowfall.Town.Tests.Stages;

/// <summary>Somebody with words that wait for a tap.</summary>
internal static class Speaker
{
    public static IEnumerator<Wait> Speak()
    {
        using Turn turn = Stage.Current.Ask(Act.Story);
        yield return turn.Begin;
        yield return Wait.For(CutSceneManager.Instance.Play(DialogType.CutScene, new([new(CitizenName.Councillor, "Tutorial/tutorial_step_20.10")]), showSkip: false));
    }
}
