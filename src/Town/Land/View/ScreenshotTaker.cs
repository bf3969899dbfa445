namespace Quarrowfall.Town.Land.View;

/// <summary>Takes pictures of the town, without what floats over its houses.</summary>
public sealed class ScreenshotTaker : Component
{
    [Setting] private Map map = null!;

    /// <summary>It is off and draws only for the pictures.</summary>
    [Setting] private Camera pictureCamera = null!;

    public static ScreenshotTaker? Instance { get => Remembered<ScreenshotTaker>.Value; private set => Remembered<ScreenshotTaker>.Value = value; }

    /// <param name="place">The picture's middle, in the town's units.</param>
    public Texture Take(Vector2 place, int width, int height)
    {
        using RenderTexture drawn = new(width, height);
        pictureCamera.Node.LocalPosition = new(place, pictureCamera.Node.LocalPosition.Z);
        pictureCamera.Size = (map.mapPanZoom.pinchMin + map.mapPanZoom.pinchMax) / 2;
        pictureCamera.Target = drawn;
        bool wereInformersShown = map.AreInformersShown;
        ITown town = map;
        town.SwitchUI(buildingInformers: false, drop: false, citizenInformers: false);
        pictureCamera.DrawNow();
        town.SwitchUI(wereInformersShown, drop: true, citizenInformers: wereInformersShown);
        pictureCamera.Target = null;
        return drawn.Cut(0, 0, width, height);
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
