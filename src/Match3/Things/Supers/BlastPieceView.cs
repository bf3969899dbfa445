namespace MatchGame;

/// <summary>A super element that lies on the board until something sets it off; the kinds differ in what they reach and what they are worth.</summary>
public abstract class BlastPieceView : SuperElementBaseView
{
    protected abstract ExplosionEffectType Explosion { get; }

    /// <summary>The dust that the blast adds to the level's points.</summary>
    protected abstract int MagicDust { get; }

    /// <summary>The cells that the blast reaches from a cell, in the order of the hits.</summary>
    public abstract IEnumerable<(int Row, int Column)> GetReach(int row, int column);

    public sealed override void Kill(CellView.KillEnemyParams request)
    {
        GameControllerBase.StarBonusController.AddReward(this);
        BeginBlast(request);
        foreach ((int row, int column) in GetReach(request.Row, request.Column))
            if (row != request.Row || column != request.Column)
                PrepareToKill(row, column);
        DeleteSelf(Explosion, request);
        GameControllerBase.ScoreController.Add(MagicDust);
        LandHits();
    }

    public sealed override void GetExplosionArea(CellView cell) => BlastPreview.Show(this, cell);
}
