/*
 * Collects two cells over separate touches and then has MatchLogic exchange what they hold. The
 * first accepted touch goes to Pick, which keeps the cell in m_cellFrom; a later one either moves
 * that choice or leads to Swap. The count is paid only in Swap, so putting the booster away in
 * between costs nothing.
 */
namespace MatchGame;

/// <summary>Exchanges the elements of any two cells, without a turn. What the level gives of it is gone with the level.</summary>
public sealed class SwapBonus : BonusBase
{
    private CellView? m_cellFrom;
    private SecureInt m_count = 0;

    public override BonusController.BonusType Type => BonusController.BonusType.SwapBonus;
    public override BonusActivityModel.BonusType ActivityType => BonusActivityModel.BonusType.FirstLevelBonus;

    protected override int Owned { get => m_count; set => m_count = value; }

    public override void Init()
    {
        // Written to the field directly, since base.Init shows the count afterwards. Whatever was
        // left is overwritten, with 3 or with 0.
        m_count = GameControllerBase.TutorialController.IsRestoringBonusEveryLaunch(ActivityType) ? LeastInLesson : 0;
        base.Init();
    }

    protected override void SayWhatToDo()
    {
        SoundsAdapter.PlaySound("ClickAllButton");
        GameControllerBase.BonusController.UpdateMessageBox("match3.bonuses.swap_bonus.msg_1");
    }

    public override void Deactivate()
    {
        base.Deactivate();
        // The chosen cell may have lost its element since it was picked; then there is nothing to
        // deselect.
        if (m_cellFrom != null && !m_cellFrom.IsCellEmpty)
            m_cellFrom.OnDeselect();
        m_cellFrom = null;
    }

    public override void Do(CellView cell)
    {
        if (GameControllerBase.BlockerController.IsCellUnderBlocker(cell))
        {
            Log.Info("Cant swap cells while chain on it.");
            return;
        }
        if (SwapElementsController.IsLocked || !GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(cell))
            return;
        // Touching the chosen cell again fits neither branch and changes nothing. An empty cell
        // can't be picked first, but it can be the second, and then no kind is compared.
        if (m_cellFrom == null || cell != m_cellFrom && IsSame(m_cellFrom, cell))
            Pick(cell);
        else if (cell != m_cellFrom && (cell.IsCellEmpty || m_cellFrom.ElementView!.ElementModel.CanSwapWithViaBonus(cell.HeldKind())))
            Swap(m_cellFrom, cell);
    }

    /// <summary>To exchange two that are alike would change nothing: the player means the other one.</summary>
    private static bool IsSame(CellView first, CellView second) =>
        !second.IsCellEmpty && first.ElementView!.ElementModel.GetDescription() == second.ElementView.ElementModel.GetDescription();

    private void Pick(CellView cell)
    {
        // Refused before the old choice is dropped, so that one stays selected.
        if (cell.IsCellEmpty || !cell.ElementView.ElementModel.CanChooseForExchange())
            return;
        if (m_cellFrom != null)
            m_cellFrom.OnDeselect();
        m_cellFrom = cell;
        cell.OnSelect();
        GameControllerBase.BonusController.UpdateMessageBox("match3.bonuses.swap_bonus.msg_2");
    }

    private void Swap(CellView cellFrom, CellView cellTo)
    {
        Count--;
        // Clears m_cellFrom, so both cells come in as parameters; the selection ends before the
        // elements move.
        Deactivate();
        SoundsAdapter.PlaySound("changeOk");
        MatchLogic.Instance.Exchange(cellFrom, cellTo);
    }
}
