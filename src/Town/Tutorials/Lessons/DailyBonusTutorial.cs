using Quarrowfall.Town.LiveOps.Daily;

namespace Tutorials;

/// <summary>The first daily bonus, and that there will be others. It offers itself as on each other day; only the words are the lesson's.</summary>
public sealed class DailyBonusTutorial : Suggestion
{
    private const float WindowTime = 0.5f;

    private static bool IsBonusShown => DialogsManager.IsWindowActive(DailyBonusWindow.WindowName);

    protected override IEnumerator<Wait> Run()
    {
        IsWaiting = true;
        yield return Wait.Until(static () => IsBonusShown || !new DailyController(State.Player).IsDue);
        IsWaiting = false;
        yield return Wait.Seconds(WindowTime);
        yield return Wait.For(HintWhile(static () => IsBonusShown, () =>
            Explain(CitizenName.Councillor, "Tutorial/tutorial_step_110.30"), DailyBonusWindow.WindowName));
    }
}
