using Quarrowfall.Match3.Effects.Blasts;

namespace Quarrowfall.Match3.Effects.Stars;

/// <summary>Two bonus stars slide together, glow and burst into rays. Their shock pushes what lies around, then a wave sweeps the whole board.</summary>
public sealed class SuperStarEffect : BaseEffect
{
    /// <summary>The wave goes a little farther than from corner to corner.</summary>
    private const float Margin = 1.05f;

    [Setting] public CurveMoveEffectActionSettings m_bonusMoveSettings = new();
    [Setting] public ImageEffect m_bonusAfterMergeEffect = null!;
    [Setting] public ShowImageEffect? m_bonusAfterMergeShowImageEffect;
    [Setting] public SceneObject? m_bonusAfterMergeParticles;
    [Setting] public ShowImageEffect? m_explosionAuraEffect;
    [Setting] public ShowImageEffect? m_displacementEffect;

    /// <summary>The strip of light that draws the stars together.</summary>
    [Setting] public SceneObject? m_stretchImage;

    /// <summary>What the melted stars throw out all around, each template in turn.</summary>
    [Setting] public SceneObject[] m_twistParticles = [];
    [Setting] public int m_twistCount;
    [Setting] public int m_twistStartAngle;

    /// <summary>The rays of the burst, which fly out over the board.</summary>
    [Setting] public SceneObject? m_ray;
    [Setting] public int m_flyPartsCount = 5;

    /// <summary>In the units of the layer in which things move.</summary>
    [Setting] public float m_flyDistance = 300;
    [Setting] public FlyEffect m_rayFlyEffect = null!;

    /// <summary>How far the shock of the burst reaches, and its strength over its nearness: 1 at the centre, 0 at the edge.</summary>
    [Setting] public WaveEffectActionSettings m_displacementWaveSettings = new() { m_Duration = 0.2f, m_endRadius = 3, m_DisplaceR = 3 };
    [Setting] public Curve m_displacementWavePowerFunction = Curve.Linear;

    /// <summary>Seconds from the burst to the wave, and for its way over the board.</summary>
    [Setting] public float m_destroyWaveDelay = 0.2f;
    [Setting] public float m_destroyWaveDuration = 1;

    private Node[] stars = [];
    private Vector3 center;
    private int centerX, centerY;
    private float reach;
    private Action onBonusDestroy = null!;
    private WaveCallback? onDisplacementWave;
    private WaveCallback onDestroyWave = null!;

    /// <summary>How large the board is that the wave has to sweep.</summary>
    public SuperStarEffect WaveConfiguration(int fieldWidth, int fieldHeight)
    {
        reach = MathF.Sqrt(fieldWidth * fieldWidth + fieldHeight * fieldHeight) * Margin;
        return this;
    }

    /// <param name="targetX">With the next one, the cell from which both waves start.</param>
    /// <param name="bonusDestroy">The stars have burst and may go.</param>
    /// <param name="displacementWave">Called for each cell that the shock reaches, with its strength there.</param>
    /// <param name="destroyWave">Called for each cell, also for those beyond the board.</param>
    public SuperStarEffect Configuration(
        Node first, Node second, int targetX, int targetY, Action bonusDestroy, WaveCallback? displacementWave, WaveCallback destroyWave)
    {
        (stars, centerX, centerY, onBonusDestroy, onDisplacementWave, onDestroyWave) = ([first, second], targetX, targetY, bonusDestroy, displacementWave, destroyWave);
        center = (first.WorldPosition + second.WorldPosition) / 2;
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        if (m_stretchImage != null)
            _manager.ShowStrip(m_stretchImage, stars[0].WorldPosition, stars[1].WorldPosition);
        Play(new CurveMoveEffectAction(m_bonusMoveSettings, _manager.m_effectsMoveRoot, stars, center), () =>
        {
            ShowImages(m_bonusAfterMergeShowImageEffect, center, _manager.m_effectsTopRoot);
            if (m_bonusAfterMergeParticles != null)
                _manager.Burst(m_bonusAfterMergeParticles, center, _manager.m_effectsTopRoot);
            GetEffect(m_bonusAfterMergeEffect).Configurate(stars).Play(() => Burst(effectFinished));
        });
    }

    private void Burst(Action effectFinished)
    {
        ShowImages(m_explosionAuraEffect, center, _manager.m_effectsTopRoot);
        ShowImages(m_displacementEffect, center, _manager.m_effectsFieldRoot);
        _manager.BurstAround(m_twistParticles, m_twistCount, m_twistStartAngle, center, _manager.m_effectsTopRoot);
        ThrowRays();
        PlayWave(m_displacementWaveSettings, centerX, centerY, m_displacementWaveSettings.m_DisplaceR, m_displacementWavePowerFunction, onDisplacementWave);
        onBonusDestroy();
        WaveEffectActionSettings wave = new() { m_Delay = m_destroyWaveDelay, m_Duration = m_destroyWaveDuration, m_endRadius = reach, m_DestroyR = reach };
        PlayWave(wave, centerX, centerY, reach, Curve.Constant(0), onDestroyWave, effectFinished);
    }

    private void ThrowRays()
    {
        if (m_ray == null)
            return;
        Node root = _manager.m_effectsMoveRoot;
        Vector3 middle = root.ToLocal(center);
        for (int i = 0; i < m_flyPartsCount; i++)
        {
            float angle = 360f / m_flyPartsCount * i;
            (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
            SceneObject ray = Show(m_ray, center, root);
            ray.Node.LocalRotation = new(0, 0, angle);
            GetEffect(m_rayFlyEffect).Configuration(null, root.ToWorld(middle + new Vector3(-sin, cos, 0) * m_flyDistance), [ray.Node])
                .Play(() => TakeBack(ray));
        }
    }
}
