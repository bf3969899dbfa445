using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Inputs;

/// <summary>Turns a touch's way over the screen into the events that components hear.</summary>
internal sealed class PointerDispatcher
{
    private readonly TouchTargets targets = World.Current.Part<TouchTargets>();
    private readonly List<SceneObject> below = [];

    /// <summary>What a click of the free mouse would reach.</summary>
    private SceneObject? resting;

    /// <summary>What was clicked last, when, and how often without a pause.</summary>
    private SceneObject? clicked;
    private float clickedAt;
    private int clicks;

    public void Press(Touch touch, bool isFirst)
    {
        SceneObject? hit = targets.Find(touch.Position, isFirst, out Camera? camera);
        touch.Camera = camera;
        touch.ClickTarget = HandlerOf<IPointerClick>(hit);
        touch.DragTarget = HandlerOf<IDrag>(targets.Find(touch.Position, isFirst, out _, forDrag: true));
        touch.PressTarget = HandlerOf<IPointerDown>(hit) ?? HandlerOf<IPointerUp>(hit);
        Focus.Current = FocusableOf(hit);
        SetHovered(touch, hit);
        Send<IPointerDown>(touch.PressTarget, touch, static (handler, touch) => handler.OnPointerDown(touch));
        Send<IDragPossible>(touch.DragTarget, touch, static (handler, touch) => handler.OnDragPossible(touch));
    }

    public void Move(Touch touch)
    {
        if (!touch.IsDown || touch.DragTarget == null)
            return;
        if (!touch.IsDragging)
        {
            if (!touch.HasSlipped)
                return;
            touch.IsDragging = true;
            if (touch.PressTarget != touch.DragTarget)
                SendLost(touch);
            Send<IDragBegin>(touch.DragTarget, touch, static (handler, touch) => handler.OnDragBegin(touch));
        }
        if (touch.HasGoneFar)
            touch.ClickTarget = null;
        Send<IDrag>(touch.DragTarget, touch, static (handler, touch) => handler.OnDrag(touch));
        touch.Delta = default;
    }

    public void Release(Touch touch)
    {
        SceneObject? hit = targets.Find(touch.Position, isFirst: true, out _);
        Send<IPointerUp>(touch.PressTarget, touch, static (handler, touch) => handler.OnPointerUp(touch));
        if (touch.ClickTarget != null && (HandlerOf<IPointerClick>(hit) == touch.ClickTarget || HasWalkedAway(touch, hit)))
            Click(touch);
        if (touch.IsDragging)
            Send<IDragEnd>(touch.DragTarget, touch, static (handler, touch) => handler.OnDragEnd(touch));
        End(touch);
    }

    private void Click(Touch touch)
    {
        clicks = ReferenceEquals(clicked, touch.ClickTarget) && Time.RealNow < clickedAt + Touch.DoubleClick ? clicks + 1 : 1;
        (clicked, clickedAt) = (touch.ClickTarget, Time.RealNow);
        touch.IsSecondClick = clicks == 2;
        Send<IPointerClick>(touch.ClickTarget, touch, static (handler, touch) => handler.OnPointerClick(touch));

        // It has done nothing, so the next one is the first.
        if (touch.ClickTarget == null)
            clicks = 0;
    }

    /// <summary>Things of the scene move: a finger that hardly does has tapped what it went down on, unless the interface has come between them.</summary>
    private static bool HasWalkedAway(Touch touch, SceneObject? hit) =>
        !touch.HasGoneFar && touch.ClickTarget!.Get<Collider>() is { IsActive: true } && (hit == null || hit.Get<Collider>() != null);

    /// <summary>The touch was taken away, which is no click.</summary>
    public void Lose(Touch touch)
    {
        SendLost(touch);
        if (touch.IsDragging)
            Send<IDragEnd>(touch.DragTarget, touch, static (handler, touch) => handler.OnDragLost(touch));
        End(touch);
    }

    private void End(Touch touch)
    {
        touch.IsDragging = false;
        touch.PressTarget = touch.ClickTarget = touch.DragTarget = null;
        if (touch.Id != 0)
            SetHovered(touch, null);
    }

    public void Scroll(Touch mouse, Vector2 notches)
    {
        mouse.Notches = notches;
        Send<IScroll>(HandlerOf<IScroll>(Below(mouse)), mouse, static (handler, touch) => handler.OnScroll(touch, touch.Notches));
    }

    /// <summary>Things also move below a mouse that rests.</summary>
    public void Hover(Touch mouse, bool isHere, bool isFree)
    {
        SceneObject? hit = isHere ? Below(mouse) : null;
        SetHovered(mouse, hit);
        SceneObject? before = resting;
        resting = isFree ? HandlerOf<IPointerClick>(hit) : null;
        if (ReferenceEquals(before, resting))
            return;
        TellRest(before, false);
        TellRest(resting, true);
    }

    /// <summary>Whoever has been switched off below the mouse is told, too.</summary>
    private static void TellRest(SceneObject? at, bool isThere)
    {
        if (at != null && at.Get<IMouseRest>() is { } listener)
            listener.OnMouseRest(isThere);
    }

    private SceneObject? Below(Touch mouse)
    {
        SceneObject? hit = targets.Find(mouse.Position, isFirst: true, out Camera? camera);
        // Who is pressed sees the mouse through the same camera until the end.
        if (!mouse.IsDown)
            mouse.Camera = camera;
        return hit;
    }

    private static void SendLost(Touch touch)
    {
        SceneObject? pressed = touch.PressTarget;
        touch.PressTarget = null;
        Send<IPointerUp>(pressed, touch, static (handler, touch) => handler.OnPointerLost(touch));
    }

    /// <summary>Tells the objects that the pointer has left, from the innermost out, then those it has come to, from the outermost in.</summary>
    private void SetHovered(Touch touch, SceneObject? hit)
    {
        List<SceneObject> before = touch.Hovered;
        if (before.Count == 0 ? hit is null : ReferenceEquals(before[0], hit))
            return;
        below.Clear();
        for (Node? node = hit != null ? hit.Node : null; node is not null; node = node.Parent)
            below.Add(node.Object);
        int shared = 0;
        while (shared < below.Count && shared < before.Count && ReferenceEquals(below[^(shared + 1)], before[^(shared + 1)]))
            shared++;
        int left = before.Count - shared, entered = below.Count - shared;
        SceneObject[] gone = left > 0 ? [.. before[..left]] : [], come = entered > 0 ? [.. below[..entered]] : [];
        before.Clear();
        before.AddRange(below);
        foreach (SceneObject at in gone)
            Send<IPointerExit>(at, touch, static (handler, touch) => handler.OnPointerExit(touch));
        for (int i = come.Length - 1; i >= 0; i--)
            Send<IPointerEnter>(come[i], touch, static (handler, touch) => handler.OnPointerEnter(touch));
    }

    private static Component? FocusableOf(SceneObject? hit)
    {
        for (Node? node = hit != null ? hit.Node : null; node is not null; node = node.Parent)
            foreach (Component component in node.Object.Components)
                if (component is IFocusable && component.IsActive)
                    return component;
        return null;
    }

    /// <summary>The nearest object, from the one hit upwards, that takes a kind of event.</summary>
    private static SceneObject? HandlerOf<T>(SceneObject? hit) where T : class
    {
        for (Node? node = hit != null ? hit.Node : null; node is not null; node = node.Parent)
            for (int i = 0; i < node.Object.Components.Count; i++)
                if (node.Object.Components[i] is { IsActive: true } and T)
                    return node.Object;
        return null;
    }

    private static void Send<T>(SceneObject? target, Touch touch, Action<T, Touch> call) where T : class
    {
        if (target == null)
            return;
        for (int i = 0; i < target.Components.Count; i++)
        {
            if (target.Components[i] is not ({ IsActive: true } component and T handler))
                continue;
            try
            {
                call(handler, touch);
            }
            catch (Exception error)
            {
                Logging.Log.Exception(error, component.IsGone ? component.GetType().Name : component.Object.Path);
            }
            if (target == null)
                return;
        }
    }
}
