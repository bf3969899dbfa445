namespace Quarrowfall.Town.Land.View;

/// <summary>Takes pictures of the town, without what floats over its houses.</summary>
public sealed class ScreenshotTaker : Component
{
    private const int StripWidth = 200;

    [Setting] private Map map = null!;

    /// <summary>It is off and draws only for the pictures.</summary>
    [Setting] private Camera pictureCamera = null!;

    public static ScreenshotTaker? Instance { get => Remembered<ScreenshotTaker>.Value; private set => Remembered<ScreenshotTaker>.Value = value; }

    /// <summary>Takes one upright strip after the other, each in a frame of its own: all at once would take longer than a frame may.</summary>
    /// <param name="place">The picture's middle, in the town's units.</param>
    public IEnumerator<Wait> Take(Vector2 place, Texture picture)
    {
        for (int x = 0; x < picture.Width; x += StripWidth)
        {
            TakeStrip(place, picture, x, Math.Min(StripWidth, picture.Width - x));
            yield return Wait.Frame;
        }
    }

    private void TakeStrip(Vector2 place, Texture picture, int x, int width)
    {
        using RenderTexture drawn = new(width, picture.Height);
        pictureCamera.Size = (map.mapPanZoom.pinchMin + map.mapPanZoom.pinchMax) / 2;
        pictureCamera.Target = drawn;
        float fromMiddle = (x + (width - picture.Width) / 2f) / pictureCamera.PixelsAUnit;
        pictureCamera.Node.LocalPosition = new(place.X + fromMiddle, place.Y, pictureCamera.Node.LocalPosition.Z);

        // Bubbles that are switched off and on again would pop up anew.
        float size = map.BubblesSize;
        map.BubblesSize = 0;
        map.Prizes.SwitchPrizes(false);
        pictureCamera.DrawNow();
        map.Prizes.SwitchPrizes(true);
        map.BubblesSize = size;
        pictureCamera.Target = null;
        picture.Draw(drawn, new(x, 0, width, picture.Height));
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
