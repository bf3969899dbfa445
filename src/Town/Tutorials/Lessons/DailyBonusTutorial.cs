using Quarrowfall.Town.LiveOps.Daily;

namespace Tutorials;

/// <summary>The first daily bonus, and that there will be others.</summary>
public sealed class DailyBonusTutorial : Suggestion
{
    private const float WindowTime = 0.5f;

    private static bool IsBonusShown => DialogsManager.IsWindowActive(DailyBonusWindow.WindowName);

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.For(WaitForTime());
        map.Run(Stage.Current.Show(Act.DailyBonus, static () => DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show()));
        yield return Wait.Until(static () => IsBonusShown || !Stage.Current.IsOpen);
        yield return Wait.Seconds(WindowTime);
        yield return Wait.For(HintWhile(static () => IsBonusShown, () =>
            Explain(CitizenName.Councillor, "Tutorial/tutorial_step_110.30")));
    }
}
