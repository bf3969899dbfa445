namespace MatchGame;

// The board's touch surface: drags begin here, taps go to the swap controller, and a held super element shows what its blast would reach.
public partial class CellView : IPointerDown, IPointerUp, IPointerClick
{
    private bool _longTap;
    private float _tapTimer = GameConfig.m_longTapTimer;

    public void OnPointerDown(Touch touch)
    {
        if (CellModel.IsHole() || IsCellEmpty || !ElementView.ElementModel.CanSelectable())
            return;
        _longTap = true;
        _tapTimer = GameConfig.m_longTapTimer;
        GameControllerBase.SelectElementController.ClearSuperArea(this);
        GameControllerBase.SwapElementsController.SelectedCell = this;

        // The picture alone swells, so that a swap may begin at once.
        GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Press").Configurate([ElementView.m_Background.Node]).Play();
    }

    public void OnPointerUp(Touch touch)
    {
        _longTap = false;
        _tapTimer = GameConfig.m_longTapTimer;
        GameControllerBase.SelectElementController.ClearSuperArea(this);

        // Another finger may be dragging from another cell.
        SwapElementsController swaps = GameControllerBase.SwapElementsController;
        if (swaps.SelectedCell != this)
            return;
        swaps.Drag(touch, isLifted: true);
        swaps.SelectedCell = null;
    }

    public void OnPointerClick(Touch touch)
    {
        if (CellModel.IsHole())
            GameControllerBase.SwapElementsController.CancelClick();
        else
            GameControllerBase.SwapElementsController.DetectClick(this);
    }

    protected override void OnFixedUpdate()
    {
        if (!_longTap || MatchLogic.Instance.IsActive)
            return;
        _tapTimer -= Clock.FixedStep;

        // Sixtieths never add up exactly; without the margin the preview would come a step late.
        if (_tapTimer > 0.001f)
            return;
        GameControllerBase.SelectElementController.CreateSuperArea(this);
        _tapTimer = GameConfig.m_longTapTimer;
    }
}
