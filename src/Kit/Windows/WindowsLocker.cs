namespace Quarrowfall.Kit.Windows;

/// <summary>Keeps the player from the windows alone.</summary>
public sealed class WindowsLocker : Locker<WindowsLocker>
{
    protected override void OnTaken(float opacity, bool isFirst)
    {
        if (isFirst)
            Show(true);
    }

    protected override void OnGivenBack(bool hadShade, bool isLast)
    {
        if (isLast)
            Show(false);
    }

    private void Show(bool on)
    {
        Background.Enabled = on;
        Background.Alpha = Shade;
    }
}
