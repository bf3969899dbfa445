/*
 * Spends a turn and fires the tapped super element, then frees bears and lets the board fall.
 */
using static MatchGame.BoardSteps;

namespace MatchGame;

/// <summary>Fires the super element that the player has tapped twice.</summary>
public sealed class DoubleSelectLogic(CellView cell) : BasePartLogic
{
    public override IEnumerator<Wait> Play()
    {
        // Returns before MakeTurn, so a cell without a super element costs no turn.
        if (!cell.Holds(ElementType.Super))
            yield break;
        GameControllerBase.Instance.MakeTurn();
        GameControllerBase.TutorialController.FinishTutorialStep();
        yield return Commands(new ActivateSuperCommand(cell, true), new FreeBearCommand(true), new FallElementsCommand());
    }
}
