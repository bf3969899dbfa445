using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Ui;

/// <summary>Where the player sees what, in pixels of the screen, whichever camera shows it.</summary>
public static class OnScreen
{
    /// <summary>So much of what lies below something is still there for the player.</summary>
    private const float Transparent = 0.3f;

    /// <summary>
    /// The images and labels of a kind that the player sees, without what groups and clip areas hide of them. What lies behind a window or its shade isn't there for him.
    /// </summary>
    public static IEnumerable<(Graphic Graphic, Rect Place)> Find(Func<Graphic, bool> isWanted)
    {
        Rect screen = new(0, 0, Screen.Width, Screen.Height);
        List<(Graphic Graphic, Rect Place, Camera Camera)> seen = [], covers = [];
        foreach (Graphic graphic in World.Current.Part<TouchTargets>().Graphics)
        {
            bool isFound = isWanted(graphic);
            if (!isFound && !graphic.CatchesTouches || graphic.Color.A <= 0 || graphic.Node.IsSquashed || CameraOf(graphic.Object) is not { } camera)
                continue;
            Rect bounds = (graphic is Label label ? label.TextBounds : graphic.LocalBounds).Transform(graphic.Node.WorldMatrix);
            if (!Through(camera, bounds).Overlaps(screen))
                continue;
            Surroundings surroundings = Surroundings.Of(graphic.Node);
            Rect place = Through(camera, surroundings.IsClipped ? bounds.Intersect(surroundings.Clip) : bounds).Intersect(screen);
            if (surroundings.Opacity <= 0 || place is not { Width: > 0, Height: > 0 })
                continue;
            if (isFound)
                seen.Add((graphic, place, camera));
            if (graphic.CatchesTouches && graphic.Color.A * surroundings.Opacity > Transparent)
                covers.Add((graphic, place, camera));
        }
        return from each in seen where !covers.Exists(cover => IsOver(cover, each)) select (each.Graphic, each.Place);
    }

    /// <summary>The camera through which the player sees an object; null when none shows it.</summary>
    public static Camera? CameraOf(SceneObject shown)
    {
        Camera? top = null;
        foreach (Camera camera in World.Current.Part<SceneView>().Cameras)
            if (camera.Target is null && camera.Sees(shown.Layer) && (top is null || camera.Order > top.Order))
                top = camera;
        return top;
    }

    /// <summary>A node's rectangle, or what its picture covers; a point for one without either.</summary>
    public static Rect PlaceOf(Node node)
    {
        Vector3 own = node.WorldPosition;
        Rect world = node.Rect is { } rect ? rect.Local.Transform(node.WorldMatrix) : node.Object.Get<Drawable>() is { } picture ? picture.Bounds : new(own.X, own.Y, 0, 0);
        return CameraOf(node.Object) is { } camera ? Through(camera, world) : default;
    }

    /// <summary>What the groups above a node of the interface leave of its opacity; nothing where it is switched off.</summary>
    public static float OpacityOf(Node node) => node.Object.IsActiveInScene ? Surroundings.Of(node).Opacity : 0;

    /// <summary>Where something is seen on another node's plane: a thing of the town from the interface over it.</summary>
    public static Rect PlaceOf(Node node, Node plane) => ToPlane(PlaceOf(node), plane);

    /// <summary>A part of the screen on the plane of a node that can be seen.</summary>
    public static Rect ToPlane(Rect pixels, Node plane)
    {
        Camera camera = CameraOf(plane.Object) ?? throw new InvalidOperationException($"No camera shows {plane.Object.Path}.");
        Vector3 from = plane.ToLocal(camera.ToWorld(pixels.Min)), to = plane.ToLocal(camera.ToWorld(pixels.Max));
        return Rect.FromCorners(new(from.X, from.Y), new(to.X, to.Y));
    }

    private static bool IsOver((Graphic Graphic, Rect Place, Camera Camera) cover, (Graphic Graphic, Rect Place, Camera Camera) other) =>
        cover.Place.X <= other.Place.X && cover.Place.Y <= other.Place.Y && cover.Place.Right >= other.Place.Right && cover.Place.Top >= other.Place.Top && cover.Graphic != other.Graphic
        && (cover.Camera == other.Camera ? DrawOrder.Compare(cover.Graphic, other.Graphic) > 0 : cover.Camera.Order > other.Camera.Order);

    private static Rect Through(Camera camera, Rect world) => Rect.FromCorners(camera.ToScreen(new(world.Min, 0)), camera.ToScreen(new(world.Max, 0)));
}
