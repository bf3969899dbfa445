using Quarrowfall.Game.Town;
using Quarrowfall.Game.Ui.Dialogues;
using Quarrowfall.Game.Ui.Hud;
using Quests;
using Tutorials;

namespace Citizens;

/// <summary>Plays the dialogues with which quests begin and end: waits until the screen is free, clears it, and gives it back.</summary>
public sealed class CitizensMeetingsDialogsController(Map map)
{
    /// <summary>Seconds between a reward's scene and what is said about it, and for the next quest to begin.</summary>
    private const float PauseBeforeFinish = 0.3f, PauseAfterFinish = 0.2f;

    /// <summary>How much of the town is seen around whoever gives a quest, from the nearest view to the widest, and the seconds of the flight there.</summary>
    private const float GiverZoom = 0.3f, GiverFlight = 1.5f;

    /// <summary>While someone speaks, the rest of the town keeps still.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>A dialogue will begin as soon as the screen is free.</summary>
    public bool WaitingForDialogue { get; private set; }

    private static bool AreCloudsMoving => Main.Instance.synchronizer.CloudsTransition!.AreMoving;

    /// <param name="taken">Runs when everything is said and the screen is on its way back.</param>
    public IEnumerator<Wait> PlayStartDialog(PuzzleQuest quest, bool canSkipDialog, Action? taken)
    {
        LguiHud hud = LguiHud.Current!;
        if (quest.StartDialog.Dialog.Count > 0)
        {
            WaitingForDialogue = true;
            // A lesson may be due; it begins a frame after the quest.
            yield return Wait.Frame;
            yield return Wait.Until(() => !AreCloudsMoving && !DialogsManager.IsAnyWindowActive() && !hud.IsHudMoving && !Tutorial.HoldsStory);
            TouchLocker.Lock();
            yield return Wait.For(hud.SmoothSwitchAllHUDButtons(false));
            float flight = FlyToGiver(quest);

            // The first words come while the camera is still on its way.
            TryPlayingMeetingDialog(quest.StartDialog, canSkipDialog);
            yield return Wait.Seconds(flight);
            TouchLocker.Unlock();
            yield return Wait.Until(() => !IsPlaying);
        }
        hud.Run(hud.SmoothSwitchAllHUDButtons(true));
        taken?.Invoke();
        CutSceneManager.Instance.ClearSkipValue(DialogType.PlayLine);
    }

    /// <param name="beginning">Runs before the first word.</param>
    public IEnumerator<Wait> PlayFinishDialog(PuzzleQuest quest, bool canSkipDialog, Action<PuzzleQuest>? beginning, Action? finished)
    {
        LguiHud hud = LguiHud.Current!;
        TouchLocker.Lock();
        hud.ForceBlockHud = false;
        yield return Wait.Seconds(PauseBeforeFinish);
        beginning?.Invoke(quest);
        TouchLocker.Unlock();
        if (quest.FinishDialog.Dialog.Count > 0)
        {
            WaitingForDialogue = true;
            yield return Wait.Until(static () => !AreCloudsMoving);
            yield return Wait.For(hud.SmoothSwitchAllHUDButtons(false));
            TryPlayingMeetingDialog(quest.FinishDialog, canSkipDialog);
            yield return Wait.Until(() => !IsPlaying);
        }
        finished?.Invoke();

        // Whoever speaks next brings the screen back; it doesn't come for a moment in between.
        yield return Wait.Seconds(PauseAfterFinish);
        if (!WaitingForDialogue && !IsPlaying)
            hud.Run(hud.SmoothSwitchAllHUDButtons(true));
    }

    /// <summary>Answers the seconds until the camera is there.</summary>
    private float FlyToGiver(PuzzleQuest quest)
    {
        if (quest.StartDialogCameraPosition is { } camera)
        {
            map.mapPanZoom.ZoomTo(camera.Zoom, Cell.PositionOf(camera.X, camera.Y), camera.Duration);
            return camera.Duration;
        }
        if (map.QuestPlace?.Invoke() is not { } place)
            return 0;
        MapPanZoom view = map.mapPanZoom;
        view.ZoomTo(view.pinchMin + (view.pinchMax - view.pinchMin) * GiverZoom, place, GiverFlight);
        return GiverFlight;
    }

    private void TryPlayingMeetingDialog(DialogDescription dialog, bool canSkipDialog)
    {
        WaitingForDialogue = false;
        if (!IsPlaying && !State.Current.IsAlien)
            map.Run(Play(dialog, canSkipDialog));
    }

    private IEnumerator<Wait> Play(DialogDescription dialog, bool canSkipDialog)
    {
        IsPlaying = true;
        CutSceneManager.Instance.PlayDialog(DialogType.PlayLine, dialog, canSkipDialog);
        yield return Wait.Until(static () => !CutSceneManager.Instance.IsDialogPlaying);
        IsPlaying = false;
    }
}
