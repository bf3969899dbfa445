namespace MatchGame;

// The board's touch surface.
public partial class CellView : IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerDown(Touch touch)
    {
        bool isHeld = !CellModel.IsHole() && !IsCellEmpty && ElementView.ElementModel.CanSelectable();
        GameControllerBase.SwapElementsController.Press(this, touch, isHeld);

        // The picture alone swells, so that a swap may begin at once.
        if (isHeld)
            GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Press").Configurate([ElementView!.m_Background.Node]).Play();
    }

    public void OnPointerUp(Touch touch) => GameControllerBase.SwapElementsController.Lift(touch);

    public void OnPointerLost(Touch touch) => GameControllerBase.SwapElementsController.Forget(touch);

    public void OnPointerClick(Touch touch) => GameControllerBase.SwapElementsController.DetectClick(this, touch);
}
