using Quarrowfall.Match3.Effects.Actions;

namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Changes how some objects look for a while: their opacity, glow, size and turn, all at once.</summary>
public sealed class ImageEffect : BaseEffect
{
    /// <summary>Gives all changes the delay and duration below.</summary>
    [Setting] public bool m_overrideDelayDuration;
    [Setting] public float m_Delay;
    [Setting] public float m_Duration;

    [Setting] public CurveAlphaEffectActionSettings? m_alphaSettings;
    [Setting] public CurveGlowEffectActionSettings? m_glowSettings;
    [Setting] public CurveScaleEffectActionSettings? m_scaleSettings;
    [Setting] public CurveRotateEffectActionSettings? m_rotateSettings;

    private Node[] targets = [];

    public ImageEffect Configurate(Node[] imagesRects)
    {
        targets = imagesRects;
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        List<BaseEffectAction> parts = [];
        float? delay = m_overrideDelayDuration ? m_Delay : null, duration = m_overrideDelayDuration ? m_Duration : null;
        if (m_alphaSettings is { m_Enabled: true })
            parts.Add(new CurveAlphaEffectAction(m_alphaSettings, EffectsManager.ImagesOf(targets)) { Delay = delay, Duration = duration, OnProgress = ReportProgress });
        if (m_glowSettings is { m_Enabled: true })
            parts.Add(new CurveGlowEffectAction(m_glowSettings, EffectsManager.ImagesOf(targets)) { Delay = delay, Duration = duration, OnProgress = ReportProgress });
        if (m_scaleSettings is { m_Enabled: true })
            parts.Add(new CurveScaleEffectAction(m_scaleSettings, targets) { Delay = delay, Duration = duration, OnProgress = ReportProgress });
        if (m_rotateSettings is { m_Enabled: true })
            parts.Add(new CurveRotateEffectAction(m_rotateSettings, targets) { Delay = delay, Duration = duration, OnProgress = ReportProgress });

        int left = parts.Count;
        foreach (BaseEffectAction part in parts)
            Play(part, () =>
            {
                if (--left == 0)
                    Finish();
            });
        if (parts.Count == 0)
            Finish();

        void Finish()
        {
            ReportProgress(float.PositiveInfinity);
            effectFinished();
        }
    }
}
