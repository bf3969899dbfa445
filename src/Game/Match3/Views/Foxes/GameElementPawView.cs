namespace MatchGame;

/// <summary>A paw, matched by its colour.</summary>
public sealed class GameElementPawView : GameElementBaseView
{
    [Setting] public PaintedParts m_parts = null!;

    public GameElementPaw PawModel => (GameElementPaw)ElementModel;

    public override void Init() => m_parts.Paint(PawModel.PawColor);
}
