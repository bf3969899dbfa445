namespace Quarrowfall.Engine.Inputs;

// What a component can hear of the touches on its object. A touch goes to the topmost graphic or collider below the finger,
// and from there up to the nearest object with a component that takes this kind of event. All such components of that object hear it.

public interface IPointerDown
{
    void OnPointerDown(Touch touch);
}

/// <summary>Heard by the object that was pressed, wherever the finger is by then.</summary>
public interface IPointerUp
{
    void OnPointerUp(Touch touch);

    /// <summary>
    /// The touch wasn't lifted but taken away: a window has opened, the game was minimised, or somebody else drags with it. Whoever does more
    /// in the end than to look unpressed again mustn't do it now.
    /// </summary>
    void OnPointerLost(Touch touch) => OnPointerUp(touch);
}

/// <summary>Pressed and released on the same object. A hand may slip meanwhile, but not drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(Touch touch);
}

/// <summary>A finger went down on the object or on something in it, and may begin to drag it.</summary>
public interface IDragPossible
{
    void OnDragPossible(Touch touch);
}

public interface IDragBegin
{
    void OnDragBegin(Touch touch);
}

/// <summary>Who takes drags also keeps them: all further movement goes to this object.</summary>
public interface IDrag
{
    void OnDrag(Touch touch);
}

public interface IDragEnd
{
    void OnDragEnd(Touch touch);

    /// <summary>The touch was taken away in the middle of the drag. What was dragged isn't put down by that.</summary>
    void OnDragLost(Touch touch) => OnDragEnd(touch);
}

/// <summary>Told to the object below the pointer and to all above it in the hierarchy.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(Touch touch);
}

/// <inheritdoc cref="IPointerEnter"/>
public interface IPointerExit
{
    void OnPointerExit(Touch touch);
}

/// <summary>A click of the mouse would reach the object now, or no longer. Fingers don't rest, and neither does a mouse whose button is down.</summary>
public interface IMouseRest
{
    void OnMouseRest(bool isThere);
}

/// <summary>The wheel turned over the object, or a touchpad scrolled; one notch is 1, and positive numbers want to see what is further up, or further to the right. It is never both.</summary>
public interface IScroll
{
    void OnScroll(Touch touch, Vector2 notches);
}
