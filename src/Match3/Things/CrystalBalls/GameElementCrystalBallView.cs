namespace MatchGame;

/// <summary>A clear ball that nothing can destroy until a match beside it has filled it with its colour.</summary>
public sealed class GameElementCrystalBallView : GameElementBaseView
{
    /// <summary>Plays until the colour shows.</summary>
    private EffectView? _effectFilling;

    public GameElementCrystalBall CrystalBallModel => (GameElementCrystalBall)ElementModel;

    public override bool TryKill(CellView.KillEnemyParams request) => CrystalBallModel.Type != GameElementCrystalBall.CrystalBallType.Transparent;

    /// <summary>Only chips give the ball their colour.</summary>
    protected override void TakeTouch(TouchController.TouchParams touch)
    {
        GameElementColor.Color color = touch.Color;
        if (touch.Type != TouchController.TouchType.TouchByColor6 || color == GameElementColor.Color.None)
            return;
        CrystalBallModel.SetColoredType(color);
        _effectFilling = GameControllerBase.EffectController.Show("crystalball_fill", m_Background.Node);
        _effectFilling.Get<PaintedParts>()!.Paint(color);
        _effectFilling.OnEffectComplete = () =>
        {
            _effectFilling = null;
            m_Background.Sprite = ColorPictures.Of("crystal_ball", color);
        };
        SoundsAdapter.PlaySound("jar");
    }

    public override void Kill(CellView.KillEnemyParams request)
    {
        if (_effectFilling != null)
            _effectFilling.ForceStop();
        base.Kill(request);
    }
}
