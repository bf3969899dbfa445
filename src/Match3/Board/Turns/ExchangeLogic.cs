using static MatchGame.BoardSteps;

namespace MatchGame;

/// <summary>Two elements change places, wherever they stand; it costs no turn. That may make a match, or leave a hole.</summary>
public sealed class ExchangeLogic(CellView from, CellView to) : BasePartLogic
{
    public override IEnumerator<Wait> Play()
    {
        GameControllerBase.TutorialController.FinishTutorialStep();
        (from.ElementView, to.ElementView) = (to.ElementView, from.ElementView);
        foreach (CellView cell in (CellView[])[to, from])
            GameControllerBase.TaskManager.AddTask(new SwapBonusTask(cell, cell.Node.LocalPosition));
        yield return ChangesShown();
    }
}
