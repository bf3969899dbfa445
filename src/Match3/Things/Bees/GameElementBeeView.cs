namespace MatchGame;

/// <summary>A bee helps to match its colour and stays: no hit removes it.</summary>
public sealed class GameElementBeeView : GameElementBaseView
{
    public GameElementBee BeeModel => (GameElementBee)ElementModel;

    public override void Init() => m_Background.Sprite = ColorPictures.Of("bee", BeeModel.BeeColor);

    public override bool TryKill(CellView.KillEnemyParams request) => false;

    public override void Kill(CellView.KillEnemyParams request)
    {
    }
}
