using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a thing of the player's town lead to an event: by its bubble, and when it is tapped itself. In another's town it is only scenery.</summary>
public sealed class MapObjectEvent : BuildingBubble<PopupEventTouch>, IMapObjectPart
{
    private GameEventModel? feast;

    public void LeadTo(GameEventModel model)
    {
        bool isNew = feast is null;
        feast = model;
        if (isNew && !State.Current.IsAlien)
            Prepare(Open);
    }

    void IMapObjectPart.OnTapped(MapObject mapObject) => Open();

    private void Open()
    {
        if (feast is null || Stage.Current.IsTaken || Map.Instance!.IsPlacing || State.Current.IsAlien)
            return;
        Bubble.AnimateClick();
        GameQuestsSingleton.Instance.QuestsManager.Events.OnEventButtonClick(feast);
    }
}
