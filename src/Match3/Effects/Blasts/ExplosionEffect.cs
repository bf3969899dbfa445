namespace Quarrowfall.Match3.Effects.Blasts;

/// <summary>A super element explodes: a flash, a ring, lights on the cells that it hits, and a wave that tells the board cell by cell how far it has come.</summary>
public sealed class ExplosionEffect : BlastEffect
{
    [Setting] public ShowImageEffect? m_auraEffect;

    /// <summary>The ring of the blast, right over the board.</summary>
    [Setting] public ShowImageEffect? m_displacementEffect;

    [Setting] public WaveEffectActionSettings m_destroyWaveSettings = new();

    /// <summary>What is thrown out all around, each template in turn: sparks, or the bolts of a lightning.</summary>
    [Setting] public SceneObject[] m_twistParticles = [];
    [Setting] public int m_twistCount;
    [Setting] public int m_twistStartAngle;

    /// <summary>The length of a thrown bolt's template. Each bolt is made as long as its way to the board's last cell; what has no length flies as it likes.</summary>
    [Setting] public float m_boltLength;

    /// <summary>The light on each hit cell.</summary>
    [Setting] public SceneObject? m_cellsExplosionEffect;
    [Setting] public CurveAlphaEffectActionSettings m_CellAlpha = new();

    /// <summary>How many cells away the last one is in a direction, up and to the right; by itself the effect asks the level.</summary>
    public Func<int, int, int>? CellsToTheEdge { get; set; }

    private Node target = null!;
    private IReadOnlyList<Vector2> flashes = [];

    /// <param name="cellsEffect">Where cells light up, in the board's own coordinates.</param>
    public ExplosionEffect Configuration(Node item, int targetX, int targetY, WaveCallback wave, IReadOnlyList<Vector2> cellsEffect)
    {
        (target, centerX, centerY, onWave, flashes) = (item, targetX, targetY, wave, cellsEffect);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        Vector3 place = target.WorldPosition;
        bool isBright = _manager.TryFlash();
        if (isBright)
            ShowImages(m_auraEffect, place, _manager.m_effectsTopRoot);
        ShowImages(m_displacementEffect, place, _manager.m_effectsFieldRoot);
        if (isBright)
            ShowFlashes();
        _manager.BurstAround(m_twistParticles, m_twistCount, m_twistStartAngle, place, _manager.m_effectsFieldRoot, m_boltLength > 0 ? StretchBolt : null);
        PlayWave(m_destroyWaveSettings, effectFinished);
    }

    /// <summary>A bolt neither runs over the frame nor ends in mid-air.</summary>
    private float StretchBolt(float angle)
    {
        (float up, float right) = MathF.SinCos(angle * MathF.PI / 180);
        (int rows, int columns) = ((int)MathF.Round(up), (int)MathF.Round(right));
        int cells = CellsToTheEdge is { } ask ? ask(rows, columns) : BlastLines.CellsToTheEdge(centerX, centerY, rows, columns);
        return (cells + 0.5f) * MatchGame.GameConfig.m_CellSpaceX / m_boltLength;
    }

    private void ShowFlashes()
    {
        if (m_cellsExplosionEffect == null || !m_CellAlpha.m_Enabled || flashes.Count == 0)
            return;
        Node area = UiController.Instance.m_ExplosionArea.Node;
        List<SceneObject> copies = [.. flashes.Select(flash => Show(m_cellsExplosionEffect, area.ToWorld(new(flash, 0)), area))];
        Play(new CurveAlphaEffectAction(m_CellAlpha, EffectsManager.ImagesOf(copies.Select(static copy => copy.Node))), () => copies.ForEach(TakeBack));
    }
}
