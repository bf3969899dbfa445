using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets a building wear the bubble of the finished picture.</summary>
public sealed class MapObjectPuzzle : BuildingBubble<PopupPuzzleTouch>
{
    public PopupPuzzleTouch PopupPuzzleTouchInstance => Bubble;

    public void PreparePuzzleTouchActivation(Action callback) => Prepare(() =>
    {
        if (CutSceneManager.Instance.IsDialogPlaying || !LguiHud.Current!.m_QuestsButton.AttachedButton.Enabled)
            return;
        Bubble.AnimateClick();
        callback();
    });
}
