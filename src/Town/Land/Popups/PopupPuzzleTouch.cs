namespace Quarrowfall.Town.Land.Popups;

/// <summary>Tells that the chapter's picture is whole and there is something to dig up.</summary>
public sealed class PopupPuzzleTouch : TouchPopup
{
    public override string FollowSign => "ui/icon_puzzle";
}
