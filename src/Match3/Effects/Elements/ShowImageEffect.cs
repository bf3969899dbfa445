namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Puts pictures up at a point for a while: an aura, a flash, a ring.</summary>
public sealed class ShowImageEffect : BaseEffect
{
    /// <summary>One of the pictures.</summary>
    public sealed class ImageSettings
    {
        public Sprite m_sprite = null!;

        /// <summary>In interface units; without it the picture has its own size.</summary>
        public Vector2 m_size;
        public Color m_color = Color.White;

        public float m_Delay;
        public float m_Duration = 1;

        /// <summary>The effect ends with this picture, and not with the one that stays longest.</summary>
        public bool m_callBack;

        public CurveAlphaEffectActionSettings? m_alphaSettings;
        public CurveScaleEffectActionSettings? m_scaleSettings;
        public CurveRotateEffectActionSettings? m_rotateSettings;

        public float MaxFullDuration => m_Delay + m_Duration;
    }

    [Setting] public List<ImageSettings> m_imageSettings = [];

    /// <summary>An object with an image, copies of which show the pictures.</summary>
    [Setting] public SceneObject m_frame = null!;

    private Vector3 position;
    private Node parent = null!;

    public ShowImageEffect Configuration(Vector3 at, Node under)
    {
        (position, parent) = (at, under);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        ImageSettings? last = m_imageSettings.LastOrDefault(static image => image.m_callBack) ?? m_imageSettings.MaxBy(static image => image.MaxFullDuration);
        if (last is null)
            effectFinished();
        foreach (ImageSettings image in m_imageSettings)
        {
            Action? onEnd = image == last ? effectFinished : null;
            if (image.m_Delay > 0)
                Delay(image.m_Delay, () => ShowImage(image, onEnd));
            else
                ShowImage(image, onEnd);
        }
    }

    private void ShowImage(ImageSettings image, Action? onEnd)
    {
        SceneObject copy = Show(m_frame, position, parent);
        Image shown = copy.Get<Image>()!;
        shown.Sprite = image.m_sprite;
        shown.Color = image.m_color;
        copy.Node.Rect!.Size = image.m_size == Vector2.Zero ? image.m_sprite.Size : image.m_size;
        Node[] items = [copy.Node];
        if (image.m_alphaSettings is { } alpha)
            Play(new CurveAlphaEffectAction(alpha, EffectsManager.ImagesOf(items)) { Delay = 0, Duration = image.m_Duration });
        if (image.m_scaleSettings is { } scale)
            Play(new CurveScaleEffectAction(scale, items) { Delay = 0, Duration = image.m_Duration });
        if (image.m_rotateSettings is { } rotation)
            Play(new CurveRotateEffectAction(rotation, items) { Delay = 0, Duration = image.m_Duration });
        Delay(image.m_Duration, () =>
        {
            TakeBack(copy);
            onEnd?.Invoke();
        });
    }
}
