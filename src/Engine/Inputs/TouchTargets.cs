using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Engine.Inputs;

/// <summary>Finds what lies below a finger.</summary>
internal sealed class TouchTargets
{
    public List<Graphic> Graphics { get; } = [];
    public List<Collider> Colliders { get; } = [];

    private static List<Camera> Cameras => World.Current.Part<SceneView>().Cameras;

    /// <summary>The interface from the top; then, among the colliders, the one with the smallest z.</summary>
    /// <param name="screen">The point touched.</param>
    /// <param name="isFirst">No other finger is down.</param>
    /// <param name="through">The camera that shows what was found.</param>
    /// <param name="forDrag">Asks who may be dragged, and not who is tapped.</param>
    public SceneObject? Find(Vector2 screen, bool isFirst, out Camera? through, bool forDrag = false)
    {
        Graphic? top = null;
        through = null;
        foreach (Camera camera in Cameras)
        {
            if (camera.Target is not null || through is not null && camera.Order <= through.Order)
                continue;
            if (FindGraphic(screen, camera) is { } found)
                (top, through) = (found, camera);
        }
        return top is not null ? top.Object : FindCollider(screen, isFirst, forDrag, out through);
    }

    private Graphic? FindGraphic(Vector2 screen, Camera camera)
    {
        Graphic? top = null;
        Vector3 world = camera.ToWorld(screen);
        foreach (Graphic graphic in Graphics)
        {
            if (!graphic.CatchesTouches || !camera.Sees(graphic.Object.Layer) || graphic.Node.IsSquashed)
                continue;
            Vector3 local = graphic.Node.ToLocal(world);
            if (graphic.LocalBounds.Contains(new(local.X, local.Y))
                && (top is null || DrawOrder.Compare(graphic, top) > 0)
                && IsLetThrough(graphic.Node, screen, camera))
                top = graphic;
        }
        return top;
    }

    private SceneObject? FindCollider(Vector2 screen, bool isFirst, bool forDrag, out Camera? through)
    {
        Collider? nearest = null;
        through = null;
        foreach (Camera camera in Cameras)
        {
            if (camera.Object.Get<TouchCamera>() is not { IsActive: true } door || !isFirst && !door.AllowsManyTouches)
                continue;
            Vector3 world = camera.ToWorld(screen);
            foreach (Collider collider in Colliders)
            {
                if (collider.IsForDrags && !forDrag || !camera.Sees(collider.Object.Layer) || collider.Node.IsSquashed || nearest is not null && collider.Node.WorldZ >= nearest.Node.WorldZ)
                    continue;
                Vector3 local = collider.Node.ToLocal(world);
                if (!collider.Contains(new(local.X, local.Y)) || !IsLetThrough(collider.Node, screen, camera))
                    continue;
                (nearest, through) = (collider, camera);
            }
        }
        return nearest is null ? null : nearest.Object;
    }

    private static bool IsLetThrough(Node at, Vector2 screen, Camera camera)
    {
        for (Node? node = at; node is not null; node = node.Parent)
            for (int i = 0; i < node.Object.Components.Count; i++)
                if (node.Object.Components[i] is { IsActive: true } and ITouchFilter filter && !filter.IsRaycastLocationValid(screen, camera))
                    return false;
        return true;
    }
}
