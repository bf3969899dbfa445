namespace MatchGame;

/// <summary>A stone of one layer: it moves like a chip but matches nothing, and breaks when something is matched beside it.</summary>
public class GameElementStoneView : LayeredElementView
{
    public override void Touch(TouchController.TouchParams touchParams) => TakeTouchAsHit(touchParams);
}
