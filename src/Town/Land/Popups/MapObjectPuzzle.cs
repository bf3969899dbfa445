namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a building wear the bubble of the finished picture.</summary>
public sealed class MapObjectPuzzle : BuildingBubble<PopupPuzzleTouch>
{
    public PopupPuzzleTouch PopupPuzzleTouchInstance => Bubble;

    public void PreparePuzzleTouchActivation(Action callback) => Prepare(() =>
    {
        if (Stage.Current.IsTaken)
            return;
        Bubble.AnimateClick();
        callback();
    });
}
