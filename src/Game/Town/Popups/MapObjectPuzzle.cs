/*
 * Waits with a prepared callback until no dialogue plays, then shows the puzzle popup once; a tap
 * on it goes through OnPopupClicked, which decides whether the callback runs.
 */
using Quarrowfall.Game.Ui.Dialogues;
using Quarrowfall.Game.Ui.Hud;

namespace Quarrowfall.Game.Town;

/// <summary>Lets a building wear the bubble of the finished picture.</summary>
public sealed class MapObjectPuzzle : Component, IMapObjectPart
{
    private MapObject building = null!;
    private Action? puzzleCallback;
    private bool isPrepared;

    public PopupPuzzleTouch PopupPuzzleTouchInstance => building.Popups.GetOrCreatePopup<PopupPuzzleTouch>();

    void IMapObjectPart.OnPlace(MapObject mapObject) => building = mapObject;

    public void PreparePuzzleTouchActivation(Action callback)
    {
        // Read only at the tap, so a later call replaces the callback even of a bubble that is
        // already showing.
        puzzleCallback = callback;
        isPrepared = true;
    }

    /// <summary>The bubble comes when nobody talks.</summary>
    protected override void OnUpdate()
    {
        if (!isPrepared || CutSceneManager.Instance.IsDialogPlaying)
            return;
        isPrepared = false;
        PopupPuzzleTouchInstance.SetCallback(OnPopupClicked);
        PopupPuzzleTouchInstance.Show();
    }

    private void OnPopupClicked()
    {
        // A tap that comes too early is dropped, but puzzleCallback stays set for the next one.
        if (CutSceneManager.Instance.IsDialogPlaying || !LguiHud.Current!.m_QuestsButton.AttachedButton.Enabled)
            return;
        PopupPuzzleTouchInstance.AnimateClick();
        puzzleCallback?.Invoke();
    }
}
