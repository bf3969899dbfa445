/*
 * Lets the strike, if one is given, play to its end first; only then does the tutorial step finish
 * and the cell get hit.
 */
using static MatchGame.BoardSteps;

namespace MatchGame;

/// <summary>The hammer booster's blow; it costs no turn.</summary>
public sealed class BombBonusLogic(CellView cell, Action<Action>? strike) : BasePartLogic
{
    public override IEnumerator<Wait> Play()
    {
        if (strike is not null)
            yield return Do(strike);
        GameControllerBase.TutorialController.FinishTutorialStep();
        yield return Commands(new HummerBonusCommand(cell), new FreeBearCommand(true));
    }
}
