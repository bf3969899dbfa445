using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>The ring around the panel's star: it fills as super elements charge the star, and follows what it is told at its own pace.</summary>
public sealed class StarBonusSliderController : Component
{
    private const float Close = 0.0001f;

    /// <summary>Filled round the star.</summary>
    [Setting] private Image _starCircleSlider = null!;

    /// <summary>Runs ahead of the filling, in other colours as the ring gets fuller.</summary>
    [Setting] private Image _head = null!;
    [Setting] private Gradient _headColors = new((0, Color.White));

    /// <summary>What bursts when a star sets out.</summary>
    [Setting] private Node _sliderImg = null!;

    /// <summary>Shines while the ring is full.</summary>
    [Setting] private OpacityGroup _waiteParticleEffect = null!;

    /// <summary>Seconds from empty to full.</summary>
    [Setting] private float _speed = 1.5f;

    private float _logicSliderValue, _viewSliderValue;

    public bool IsFilling => _logicSliderValue - _viewSliderValue > Close;

    /// <summary>Called each time the ring has become full.</summary>
    public Action? OnFullFillAction { get; set; }

    /// <summary>How full it shall be, from 0 to 1. It empties at once.</summary>
    public float SliderValue
    {
        set
        {
            _logicSliderValue = Math.Clamp(value, 0, 1);
            if (_logicSliderValue < Close)
            {
                Show(0);
                _waiteParticleEffect.ShowSoftly(false);
            }
        }
    }

    public void PlayExplotionSlider() =>
        GameControllerBase.EffectManager.GetEffect<BonusPanelExplosion>("BonusPanelExplosion-Star").Configuration(_sliderImg.WorldPosition, [_sliderImg]).Play();

    protected override void OnUpdate()
    {
        if (Math.Abs(_logicSliderValue - _viewSliderValue) <= Close)
            return;
        Show(Math.Min(_logicSliderValue, _viewSliderValue + Time.Delta / _speed));
        if (IsFilling)
            return;
        bool isFull = _viewSliderValue >= 1 - Close;
        _waiteParticleEffect.ShowSoftly(isFull);
        if (isFull)
            OnFullFillAction?.Invoke();
    }

    private void Show(float value)
    {
        _viewSliderValue = value;
        _starCircleSlider.FillAmount = value;
        _head.Node.LocalRotation = new(0, 0, -360 * value);
        _head.Color = _headColors.Evaluate(value);
    }
}
