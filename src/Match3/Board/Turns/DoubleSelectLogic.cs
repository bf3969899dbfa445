namespace MatchGame;

/// <summary>Fires the super element that the player has tapped twice.</summary>
public sealed class DoubleSelectLogic(CellView cell) : BasePartLogic
{
    protected override void OnPlay()
    {
        if (cell.Holds(ElementType.Super))
        {
            Add(new ActivateSuperCommand(cell, true), new FreeBearCommand(true), new FallElementsCommand());
            GameControllerBase.Instance.MakeTurn();
            GameControllerBase.TutorialController.FinishTutorialStep();
        }
        RunCommands(Complete);
    }
}
