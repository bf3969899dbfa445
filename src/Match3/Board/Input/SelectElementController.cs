namespace MatchGame;

/// <summary>Marks the element that the player has tapped with a pulsing frame, and shows what a super element would reach.</summary>
public sealed class SelectElementController : Component
{
    private Image? m_frame;
    private CellView? m_selectedCell;
    private float m_startFadeTime;
    private bool isFadingOut;

    public void Select(CellView cell)
    {
        if (!IsCanSelect(cell) || cell == m_selectedCell)
            return;
        Deselect();
        m_selectedCell = cell;
        ShowReach(cell);
        StartFade(cell);
    }

    public void Deselect()
    {
        m_selectedCell = null;
        HideReach();
        if (m_frame != null)
            m_frame.Object.SetActive(false);
    }

    /// <summary>Shows what the cell's super element would destroy. Answers whether it holds one.</summary>
    public bool ShowReach(CellView cell)
    {
        if (!cell.HasFreeElement() || cell.ElementView is not SuperElementBaseView super || !cell.Holds(ElementType.Super))
            return false;
        super.GetExplosionArea(cell);
        return true;
    }

    /// <summary>The player has seen it. What the selected one would destroy stays in sight.</summary>
    public void HideReach()
    {
        BlastPreview.Hide();
        if (m_selectedCell != null)
            ShowReach(m_selectedCell);
    }

    /// <summary>The swap booster may pick elements that the player can't move otherwise.</summary>
    private static bool IsCanSelect(CellView cell) => cell.HasFreeElement()
        && (cell.ElementView!.ElementModel.CanSelectable() || GameControllerBase.BonusController.IsActiveBonus(BonusController.BonusType.SwapBonus));

    private void StartFade(CellView cell)
    {
        if (m_frame == null)
            m_frame = GameControllerBase.GameObjectsFactory.CreateFrame();
        m_frame.Node.WorldPosition = cell.Node.WorldPosition;
        m_frame.Alpha = 0;
        m_frame.Object.SetActive(true);
        m_startFadeTime = 0;
        isFadingOut = false;
    }

    protected override void OnUpdate()
    {
        if (m_selectedCell == null || m_frame == null)
            return;
        float progress = Math.Min(m_startFadeTime / GameConfig.m_selectedFrameFadeTime, 1);
        m_frame.Alpha = isFadingOut ? 1 - progress : progress;
        m_startFadeTime += Time.Delta;
        if (progress < 1)
            return;
        m_startFadeTime = 0;
        isFadingOut = !isFadingOut;
    }

    protected override void OnDisabled() => Deselect();
}
