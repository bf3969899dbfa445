using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Templates;

namespace Quarrowfall.Engine.Ui;

/// <summary>Lets templates and other components listen to the touches on an object.</summary>
public sealed class EventTrigger : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    [Setting] public Signal<Touch> Down { get; set; } = new();
    [Setting] public Signal<Touch> Up { get; set; } = new();
    [Setting] public Signal<Touch> Click { get; set; } = new();
    [Setting] public Signal<Touch> Enter { get; set; } = new();
    [Setting] public Signal<Touch> Exit { get; set; } = new();

    void IPointerDown.OnPointerDown(Touch touch) => Down.Invoke(touch);
    void IPointerUp.OnPointerUp(Touch touch) => Up.Invoke(touch);
    void IPointerClick.OnPointerClick(Touch touch) => Click.Invoke(touch);
    void IPointerEnter.OnPointerEnter(Touch touch) => Enter.Invoke(touch);
    void IPointerExit.OnPointerExit(Touch touch) => Exit.Invoke(touch);
}
