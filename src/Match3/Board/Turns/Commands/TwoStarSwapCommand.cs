/*
 * Hands the views of both stars to one blast element, sets it off and leaves both cells empty for
 * the fall that follows.
 */
namespace MatchGame;

/// <summary>Two bonus stars swapped with each other clear the whole board.</summary>
public sealed class TwoStarSwapCommand(CellView from, CellView to) : BaseCommand
{
    protected override void OnPlay()
    {
        int row = from.CellModel.m_row, column = to.CellModel.m_column;
        TwoStarLightningView blast = (TwoStarLightningView)SuperCells.Make(SuperElementType.TwoStarBonus, row, column);
        blast.Initialize((BonusStarElementView)from.ElementView!, (BonusStarElementView)to.ElementView!);
        blast.Kill(new(row, column));
        // Comes last, because Initialize reads both views from the cells.
        from.ElementView = to.ElementView = null;
        FinishCommand();
    }
}
