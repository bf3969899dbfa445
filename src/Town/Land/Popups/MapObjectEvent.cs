using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a thing of the player's town lead to an event: by its bubble, and when it is tapped itself. In another's town it is only scenery.</summary>
public sealed class MapObjectEvent : BuildingBubble<PopupEventTouch>
{
    private GameEventModel? feast;

    public void LeadTo(GameEventModel model)
    {
        bool isNew = feast is null;
        feast = model;
        if (!isNew || State.Current.IsAlien)
            return;
        Prepare(Open);
        Building.Map.ObjectTapped += OnTapped;
    }

    protected override void OnDestroyed()
    {
        if (feast is not null)
            Building.Map.ObjectTapped -= OnTapped;
    }

    private void OnTapped(MapObject tapped)
    {
        if (tapped == Building)
            Open();
    }

    private void Open()
    {
        if (!Stage.Current.IsFree || State.Current.IsAlien)
            return;
        Bubble.AnimateClick();
        GameQuestsSingleton.Instance.QuestsManager.Events.OnEventButtonClick(feast!);
    }
}
