using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Over something new while the player looks for its place: build it here, or give it back.</summary>
public sealed class BuildPopup : Popup
{
    [Setting] private LumoUISimpleButton yesButton = null!;
    [Setting] private LumoUISimpleButton noButton = null!;

    private MapObject mapObject = null!;

    public void Show(MapObject bought)
    {
        mapObject = bought;
        yesButton.NotFsmAction = () => bought.Map.MapObjectsController.Build(bought);
        noButton.NotFsmAction = bought.Map.MapObjectsController.UnmoveCurrent;
        Show();
    }

    protected override void OnUpdate() => yesButton.AttachedButton.Interactable = mapObject.Moveable.Placeable;
}
