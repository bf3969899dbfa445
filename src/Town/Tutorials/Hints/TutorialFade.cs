/*
 * Darkens the screen around one thing of the town by laying a hole in the shade over its picture
 * again in each late update. Show and Hide both fade through FadeTo, and Hide switches the object
 * off only when its fade has ended.
 */
namespace Tutorials;

/// <summary>Shades the whole screen but for one thing of the town.</summary>
public sealed class TutorialFade : Component
{
    private const float Strength = 0.65f, FadeTime = 0.25f;

    [Setting] private CutoutFade shade = null!;

    /// <summary>Lies over the thing, wherever the camera goes.</summary>
    [Setting] private Node hole = null!;

    private MapObject? lit;

    public void Show(MapObject thing)
    {
        lit = thing;
        shade.ClearHoles();
        shade.AddHole(hole);
        // A shade that is already up keeps its opacity when Show turns to another thing.
        if (!Object.IsActive)
            shade.Alpha = 0;
        Object.SetActive(true);
        FadeTo(Strength);
        OnLateUpdate();
    }

    /// <summary>
    /// lit stays set, so the hole follows the thing while the shade fades out.
    /// </summary>
    public void Hide()
    {
        if (Object.IsActive)
            FadeTo(0).OnComplete(() => Object.SetActive(false));
    }

    /// <summary>After the camera has moved.</summary>
    protected override void OnLateUpdate()
    {
        if (lit == null)
            return;
        Rect picture = lit.PictureAt(lit.Cell);
        Vector2 from = OnLayer(new(picture.X, picture.Y)), to = OnLayer(new(picture.Right, picture.Top));
        hole.LocalPosition = new((from + to) / 2, 0);
        hole.Rect!.Size = to - from;
    }

    private Vector2 OnLayer(Vector2 place)
    {
        Main main = Main.Instance;
        Vector3 point = Node.ToLocal(main.cameraLGUI.ToWorld(main.camera3D.ToScreen(new(place, 0))));
        return new(point.X, point.Y);
    }

    private TweenValue FadeTo(float alpha)
    {
        // A running Hide would otherwise still switch the object off after a new Show.
        Tween.Stop(this);
        return Tween.Opacity(shade, FadeTime).To(alpha).RealTime().Target(this).Start();
    }
}
