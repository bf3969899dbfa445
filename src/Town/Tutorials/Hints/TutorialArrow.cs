namespace Tutorials;

/// <summary>Swings towards something that the player should tap, on the screen or in the town, from a side where it covers nothing, and goes with it when it moves.</summary>
public sealed class TutorialArrow : Component
{
    private const float Distance = 35, Swing = 32, SwingTime = 1, Squeeze = 0.2f, FadeTime = 0.3f;

    /// <summary>Only the corners of its picture are wider than this part of it.</summary>
    private const float Slimness = 0.75f;

    /// <summary>What moves less from one frame to the next rests.</summary>
    private const float Still = 1;

    /// <summary>From where it may point, best from the left; at rest it points to the right.</summary>
    private static readonly (Vector2 Outwards, float Turn)[] Sides = [(-Vector2.UnitX, 0), (Vector2.UnitX, 180), (Vector2.UnitY, -90), (-Vector2.UnitY, 90)];

    [Setting] private Image _arrowImage = null!;

    private Node? _followObject;

    /// <summary>Where it is, and where it comes anew when it has faded away there.</summary>
    private (Vector2 Outwards, float Turn) side, better;

    private Rect target;
    private bool isTargetMoving;
    private float time;

    /// <summary>How far it has come itself, and how much of its target can be seen: it comes and goes with that one's window.</summary>
    private float presence, opacityOfTarget;

    public void Highlight(Node widget)
    {
        (_followObject, time) = (widget, 0);
        isTargetMoving = false;
        Object.SetActive(true);
        presence = 0;
        Fade(1);
        target = OnScreen.PlaceOf(widget, Node.Parent!);
        side = better = FindSide();
        OnLateUpdate();
    }

    /// <summary>Fades the arrow away, also when what it points at has gone.</summary>
    public void Hide()
    {
        _followObject = null;
        Fade(0).OnComplete(() => Object.SetActive(false));
    }

    /// <summary>Where it swings, and nothing else should stand; empty while it points at nothing.</summary>
    public Rect Way => _followObject != null ? WayBeside(better.Outwards) : default;

    /// <summary>What it points at; empty while there is nothing.</summary>
    public Rect Target => _followObject != null ? target : default;

    /// <summary>After everything else has moved.</summary>
    protected override void OnLateUpdate()
    {
        if (_followObject != null)
            Follow(_followObject);
        _arrowImage.Alpha = presence * opacityOfTarget;
    }

    protected override void OnDisabled() => Tween.Stop(this);

    private void Follow(Node followed)
    {
        opacityOfTarget = OnScreen.OpacityOf(followed);
        Rect now = OnScreen.PlaceOf(followed, Node.Parent!);
        bool isMoving = Vector2.Distance(now.Center, target.Center) > Still, hasArrived = isTargetMoving && !isMoving;
        (target, isTargetMoving) = (now, isMoving);
        if (hasArrived)
            GoTo(FindSide());

        // It doesn't point at what a list hides, until the player has scrolled there.
        ClipArea? list = followed.Object.GetInParents<ClipArea>();
        _arrowImage.Enabled = list == null || OnScreen.PlaceOf(list.Node, Node.Parent!).Contains(now.Center);
        time = (time + Time.RealDelta) % (2 * SwingTime);
        float way = 0.5f - 0.5f * MathF.Cos(time / SwingTime * MathF.PI);
        Node.LocalPosition = new(target.Center + side.Outwards * (target.Size / 2 + new Vector2(Distance - Swing * way)), 0);
        Node.LocalRotation = new(0, 0, side.Turn);
        Node.LocalScale = new(1 - Squeeze * way, 1 + Squeeze * way, 1);
    }

    /// <summary>Where it can be seen it doesn't jump.</summary>
    private void GoTo((Vector2, float) next)
    {
        if (next == better)
            return;
        better = next;
        Fade(0).OnComplete(() =>
        {
            (side, time) = (better, 0);
            Fade(1);
        });
    }

    private (Vector2, float) FindSide()
    {
        FreeRoom room = new(Node.Parent!, [Node, _followObject!]);
        return room.Choose(Sides, each => [WayBeside(each.Outwards)]);
    }

    /// <summary>All that the arrow covers while it swings.</summary>
    private Rect WayBeside(Vector2 outwards)
    {
        float length = Node.Rect!.Width + Distance, thickness = Node.Rect.Height * Slimness;
        Vector2 size = new(outwards.X != 0 ? length : thickness, outwards.Y != 0 ? length : thickness);
        Vector2 middle = target.Center + outwards * (target.Size + size) / 2;
        return Rect.FromCorners(middle - size / 2, middle + size / 2);
    }

    private TweenValue Fade(float to)
    {
        Tween.Stop(this);
        return Tween.Number(() => presence, value => presence = value, FadeTime * Math.Abs(to - presence)).To(to).RealTime().Target(this).Start();
    }
}
