namespace Quarrowfall.Engine.Inputs;

// What a component can hear of the touches on its object. A touch goes to the topmost graphic or collider below the finger,
// and from there up to the nearest object with a component that takes this kind of event. All such components of that object hear it.

public interface IPointerDown
{
    void OnPointerDown(Touch touch);
}

/// <summary>Heard by the object that was pressed, wherever the finger is by then; at once when somebody else begins to drag with it.</summary>
public interface IPointerUp
{
    void OnPointerUp(Touch touch);
}

/// <summary>Pressed and released on the same object without a drag between.</summary>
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

/// <summary>The wheel turned over the object; away from the user is positive, one notch is 1.</summary>
public interface IScroll
{
    void OnScroll(Touch touch, float notches);
}
