namespace MatchGame;

/// <summary>A paw, matched by its colour, gives a fox a step.</summary>
public sealed class GameElementPawView : GameElementBaseView
{
    public GameElementPaw PawModel => (GameElementPaw)ElementModel;

    public override void Init() => m_Background.Sprite = ColorPictures.Of("paw", PawModel.PawColor);

    /// <summary>Any fox that still walks; without one the paw only bursts.</summary>
    protected override void FlyToGoal(CellView.KillEnemyParams request)
    {
        if (FoxesController.TraveledFoxes() is { Count: > 0 } foxes)
            ReplaceKillTask(new KillPawElementTask(foxes.TakeRandom()!, this, request));
    }
}
