namespace MatchGame;

/// <summary>A box that moves and matches like a chip of its colour; a single hit opens it.</summary>
public sealed class GameElementSecretsBoxView : ContainerView
{
    public GameElementSecretsBox SecretsBoxModel => (GameElementSecretsBox)ElementModel;

    public override void Init() => m_Background.Sprite = ColorPictures.Of("secrets_box", SecretsBoxModel.BoxColor);

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        ReleaseLightStar(request);
        CountAsDestroyed();
        ReleaseContent(request);
        ShowHit(new OpenSecretsBoxTask(this), request);
        return false;
    }
}
