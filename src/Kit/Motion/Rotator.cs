namespace Quarrowfall.Kit.Motion;

/// <summary>Lets the picture of the image on its object drift like mist: always on, and pushed a little to another side every moment. What leaves at one side comes in at the other.</summary>
public sealed class Rotator : Component
{
    /// <summary>How much of a push reaches the picture, drawn once so that no two drift alike.</summary>
    private static readonly FloatRange Pace = new(0.2f, 0.39f);

    /// <summary>Pictures a second.</summary>
    [Setting] private Vector2 _speed;

    /// <summary>How strong a push may be on each axis, and the real seconds from one to the next.</summary>
    [Setting] private float _maxSpeedOffset;
    [Setting] private float _minSpeedOffsetTime = 0.2f;
    [Setting] private float _maxSpeedOffsetTime = 0.5f;

    private Image _renderer = null!;
    private Vector2 _speedOffset, _speedStartOffset, _speedTargetOffset;
    private float _offsetTime, _startOffset, pace;

    protected override void OnStarted()
    {
        _renderer = Get<Image>()!;
        pace = Pace.Pick();
    }

    protected override void OnUpdate()
    {
        float now = Time.RealNow;
        if (now >= _startOffset + _offsetTime)
        {
            (_speedStartOffset, _startOffset) = (_speedOffset, now);
            _speedTargetOffset = new(Chance.Range(-_maxSpeedOffset, _maxSpeedOffset), Chance.Range(-_maxSpeedOffset, _maxSpeedOffset));
            _offsetTime = Chance.Range(_minSpeedOffsetTime, _maxSpeedOffsetTime);
        }
        _speedOffset = Vector2.Lerp(_speedStartOffset, _speedTargetOffset, Math.Clamp((now - _startOffset) / _offsetTime, 0, 1));
        Vector2 drift = _renderer.Drift + (_speed + _speedOffset) * (pace * Time.Delta);
        _renderer.Drift = drift - Vector2.Truncate(drift);
    }
}
