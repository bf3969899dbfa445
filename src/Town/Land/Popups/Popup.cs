namespace Quarrowfall.Town.Land.Popups;

/// <summary>Something that floats over a thing of the town and keeps its size on the screen. Each kind is a class with a template of the same name in resources/town/popups.</summary>
public abstract class Popup : Component
{
    public bool IsShown => Object.IsActiveInScene;

    /// <summary>Of <see cref="PopupOrder"/>.</summary>
    protected virtual int Order => PopupOrder.Building;

    public void Show() => Object.SetActive(true);

    public virtual void Hide() => Object.SetActive(false);

    protected override void OnCreated() => SetOrder(Order);

    protected void SetOrder(int order) => Get<SortingGroup>()!.Order = order;

    /// <summary>Where it hangs, seen from the top of what it belongs to.</summary>
    public void SetShiftDelta(Vector2 shift) => Node.LocalPosition = new(shift, Node.LocalPosition.Z);
}
