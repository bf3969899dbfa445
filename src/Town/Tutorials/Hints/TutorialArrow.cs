namespace Tutorials;

/// <summary>Swings towards something that the player should tap, on the screen or in the town, and goes with it when it moves.</summary>
public sealed class TutorialArrow : Component
{
    private const float Distance = 35, Swing = 32, SwingTime = 1, Swelling = 0.2f, FadeTime = 0.3f;

    /// <summary>Points to the right.</summary>
    [Setting] private Image _arrowImage = null!;

    private Node? _followObject;
    private HudSide _side;
    private Vector2 shift;
    private float time;

    /// <param name="side">Where the arrow stands, seen from what it points at.</param>
    /// <param name="delta">Moves it from its usual place.</param>
    public void Highlight(Node widget, HudSide side, Vector2 delta = default)
    {
        (_followObject, _side, shift, time) = (widget, side, delta, 0);
        Object.SetActive(true);
        _arrowImage.Alpha = 0;
        Fade(1);
        OnLateUpdate();
    }

    /// <summary>Also when what it points at has gone.</summary>
    public void Hide()
    {
        _followObject = null;
        Fade(0).OnComplete(() => Object.SetActive(false));
    }

    /// <summary>After everything else has moved.</summary>
    protected override void OnLateUpdate()
    {
        if (_followObject == null)
            return;
        (Vector2 outwards, float turn) = _side switch
        {
            HudSide.Top => (Vector2.UnitY, -90f),
            HudSide.Right => (Vector2.UnitX, 180f),
            HudSide.Bottom => (-Vector2.UnitY, 90f),
            _ => (-Vector2.UnitX, 0f),
        };
        time += Time.RealDelta;
        float way = 0.5f - 0.5f * MathF.Cos(time / SwingTime * MathF.PI), size = 1 - Swelling + 2 * Swelling * way;
        Rect target = PlaceOf(_followObject);
        Node.LocalPosition = new(target.Center + outwards * (target.Size / 2 + new Vector2(Distance - Swing * way)) + shift, 0);
        Node.LocalRotation = new(0, 0, turn);
        Node.LocalScale = new(size, size, 1);
    }

    protected override void OnDisabled() => Tween.Stop(this);

    /// <summary>The widget's rectangle on the arrow's own layer; a point for what has none.</summary>
    private Rect PlaceOf(Node widget)
    {
        if (widget.Rect is null)
        {
            Vector3 point = ToLayer(widget.WorldPosition);
            return new(point.X, point.Y, 0, 0);
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.Rect.GetWorldCorners(corners);
        Vector3 min = ToLayer(corners[0]), max = ToLayer(corners[2]);
        return Rect.FromCorners(new(min.X, min.Y), new(max.X, max.Y));

        Vector3 ToLayer(Vector3 world)
        {
            Main main = Main.Instance;
            bool isInTown = !main.cameraLGUI.Sees(widget.Object.Layer);
            return Node.Parent!.ToLocal(isInTown ? main.cameraLGUI.ToWorld(main.camera3D.ToScreen(world)) : world);
        }
    }

    private TweenNumber Fade(float to)
    {
        Tween.Stop(this);
        return Tween.Opacity(_arrowImage, FadeTime).To(to).RealTime().Target(this).Start();
    }
}
