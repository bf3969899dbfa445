/*
 * Builds one action for each enabled settings block, starts them together and ends when the last
 * has completed. Opacity, colour, gradient and glow act on the images on and under the targets,
 * while scale, rotation and size act on the target nodes themselves. Configurate has to come
 * before play, because the targets are read then.
 */
namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Changes how some objects look for a while: their opacity, colour, glow, size and turn, all at once.</summary>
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
    [Setting] public CurveSizeEffectActionSettings? m_sizeSettings;
    [Setting] public CurveColorEffectActionSettings? m_colorSettings;
    [Setting] public CurveGradientEffectActionSettings? m_gradientSettings;

    private Node[] targets = [];

    public ImageEffect Configurate(Node[] imagesRects)
    {
        targets = imagesRects;
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        List<Image> images = EffectsManager.ImagesOf(targets);
        List<BaseEffectAction> parts = [];
        Add(m_alphaSettings, settings => new CurveAlphaEffectAction(settings, images));
        Add(m_colorSettings, settings => new CurveColorEffectAction(settings, images));
        Add(m_gradientSettings, settings => new CurveGradientEffectAction(settings, images));
        Add(m_glowSettings, settings => new CurveGlowEffectAction(settings, images));
        Add(m_scaleSettings, settings => new CurveScaleEffectAction(settings, targets));
        Add(m_rotateSettings, settings => new CurveRotateEffectAction(settings, targets));
        Add(m_sizeSettings, settings => new CurveSizeEffectAction(settings, targets));

        // With nothing enabled no action would ever call back, so the end is reported here and the
        // loop below has nothing to run.
        if (parts.Count == 0)
            Finish();
        // With only opacity and scale enabled the count is 2, and Finish runs on the second
        // completion, whichever part that is.
        Action onPart = AfterAll(parts.Count, Finish);
        foreach (BaseEffectAction part in parts)
        {
            part.OnProgress = ReportProgress;
            // Both times are replaced together, so an m_Delay left at 0 also wins over a delay in
            // the part's own settings.
            if (m_overrideDelayDuration)
                (part.Delay, part.Duration) = (m_Delay, m_Duration);
            Play(part, onPart);
        }

        void Add<T>(T? settings, Func<T, BaseEffectAction> make) where T : BaseEffectActionSettings
        {
            if (settings is { m_Enabled: true })
                parts.Add(make(settings));
        }

        void Finish()
        {
            // Goes out before effectFinished, so the last progress is known when the caller learns
            // of the end; infinity lies above any finite value reported by a part.
            ReportProgress(float.PositiveInfinity);
            effectFinished();
        }
    }
}
