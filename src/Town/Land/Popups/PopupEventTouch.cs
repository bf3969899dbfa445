namespace Quarrowfall.Town.Land.Popups;

/// <summary>Tells that an event is on, over the thing that leads to it.</summary>
public sealed class PopupEventTouch : TouchPopup
{
    public override string FollowSign => "ui/icon_event_newyear";
}
