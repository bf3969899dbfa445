namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Makes the town's screen larger on displays on which it would be small. Nobody asks for it but developers: the interface follows the window's size anyway.</summary>
public sealed class MapHUDScaler(Map m_Map)
{
    /// <summary>More pixels an inch, times the window's width, and the eye needs help.</summary>
    private const float DenseWidth = 259_200;

    /// <summary>Where the display doesn't tell.</summary>
    private const float UnknownDensity = 500;

    /// <summary>In the template's units: below it the counters would cover the town's name, and the play button the offers.</summary>
    private static readonly Vector2 LeastRoom = new(1020, 680);

    public void ScaleHUD()
    {
        Vector2 size = Screen.Size;
        Apply(size is { X: >= 1600, Y: >= 960 } ? 1.7f : size.X < 1200 || size.Y < 720 ? 1.3f : GetPPI() * size.X > DenseWidth ? 1.5f : 1);
    }

    /// <summary>Back to the template's size.</summary>
    public void Reset() => Apply(1);

    public static float GetPPI()
    {
        if (Device.PixelsAnInch > 0)
            return Device.PixelsAnInch;
        Log.Warning("GetPPI Exception: the display doesn't tell its density");
        return UnknownDensity;
    }

    private void Apply(float scale)
    {
        if (!m_Map.Object.IsActiveInScene)
            return;
        Node hud = LguiHud.Current!.Node;
        Vector2 whole = hud.Parent!.Rect!.Size, largest = whole / LeastRoom;
        scale = Math.Clamp(scale, 1, Math.Max(1, Math.Min(largest.X, largest.Y)));
        hud.LocalScale = new(scale, scale, 1);

        // Its edges stay on those of the window.
        hud.Rect!.SizeDelta = whole / scale - whole;
    }
}
