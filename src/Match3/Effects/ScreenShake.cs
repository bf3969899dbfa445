namespace MatchGame;

/// <summary>Stands on a camera: what it shows trembles for a moment at great blasts, as a device in the hand would. The player decides whether.</summary>
public sealed class ScreenShake : Component
{
    private const float Length = 0.28f, Strength = 0.07f, Speed = 70;

    private float left;

    protected override void OnEnabled() => DeviceAdapter.Vibrating += Shake;

    protected override void OnDisabled() => DeviceAdapter.Vibrating -= Shake;

    protected override void OnLateUpdate()
    {
        if (left <= 0)
            return;
        left = Math.Max(left - Time.RealDelta, 0);
        float strength = Strength * left / Length, time = left * Speed;
        Node.LocalPosition = new(MathF.Sin(time) * strength, MathF.Cos(time * 1.3f) * strength, Node.LocalPosition.Z);
    }

    private void Shake()
    {
        if (!SoundController.IsVibrationDisabled)
            left = Length;
    }
}
