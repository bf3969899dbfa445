using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Ui.Dialogues;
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

    /// <summary>Seconds for which a giver who walks about stands still when the camera has arrived.</summary>
    private const float GiverPause = 0.5f;

    /// <summary>The same for people who meet: they stand in the upper half of the screen, over what is said.</summary>
    private const float MeetingZoom = 0.1f, MeetingHeight = 0.2f;

    /// <summary>Seconds in which the camera goes back to the giver, who wears the quest's bubble now.</summary>
    private const float MeetingOver = 0.8f;

    private readonly CitizensMeetingsController meetings = new(map);

    /// <summary>While someone speaks, the rest of the town keeps still.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>A dialogue will begin as soon as the screen is free.</summary>
    public bool WaitingForDialogue { get; private set; }

    /// <param name="showMeetings">Those who speak come together in the town.</param>
    /// <param name="taken">Runs when everything is said and the screen is on its way back.</param>
    public IEnumerator<Wait> PlayStartDialog(PuzzleQuest quest, bool canSkipDialog, bool showMeetings, Action? taken)
    {
        if (quest.StartDialog.Dialog.Count > 0)
        {
            WaitingForDialogue = true;
            // A lesson may be due; it begins a frame after the quest.
            yield return Wait.Frame;
            yield return Wait.Until(static () => GameScreen.Current is { IsCovered: false, IsMoving: false } && !DialogsManager.IsAnyWindowActive() && !Tutorial.HoldsStory);
            TouchLocker.Lock();
            yield return GameScreen.Current.Hide();
            float flight = FlyToBeginning(quest, showMeetings);

            // The first words come while the camera is still on its way.
            TryPlayingMeetingDialog(quest.StartDialog, canSkipDialog, showMeetings);
            yield return Wait.Seconds(flight);
            TouchLocker.Unlock();
            yield return Wait.Until(() => !IsPlaying);
            if (showMeetings && !quest.IsCameraFollowingCharacter)
                FlyToGiver(MeetingOver);
        }
        if (quest.IsCameraFollowingCharacter)
            FollowGiver(quest);
        GameScreen.Current.Show();
        taken?.Invoke();
        CutSceneManager.Instance.ClearSkipValue(DialogType.PlayLine);
    }

    /// <param name="showMeetings">Those who speak come together in the town.</param>
    /// <param name="beginning">Runs before the first word.</param>
    public IEnumerator<Wait> PlayFinishDialog(PuzzleQuest quest, bool canSkipDialog, bool showMeetings, Action<PuzzleQuest>? beginning, Action? finished)
    {
        TouchLocker.Lock();
        GameScreen.Current.IsHeld = false;
        yield return Wait.Seconds(PauseBeforeFinish);
        beginning?.Invoke(quest);
        if (quest.FinishDialog.Dialog.Count > 0)
        {
            WaitingForDialogue = true;
            yield return Wait.Until(static () => !GameScreen.Current.IsCovered);
            yield return GameScreen.Current.Hide();
            if (showMeetings)
                FlyToMeeting(quest.FinishDialog);
            TryPlayingMeetingDialog(quest.FinishDialog, canSkipDialog, showMeetings);
        }
        TouchLocker.Unlock();
        yield return Wait.Until(() => !IsPlaying);
        finished?.Invoke();

        // Whoever speaks next brings the screen back; it doesn't come for a moment in between.
        yield return Wait.Seconds(PauseAfterFinish);
        if (!WaitingForDialogue && !IsPlaying)
            GameScreen.Current.Show();
    }

    /// <summary>Answers the seconds until the camera is there.</summary>
    private float FlyToBeginning(PuzzleQuest quest, bool showMeetings)
    {
        if (quest.StartDialogCameraPosition is { } camera)
        {
            map.mapPanZoom.ZoomTo(camera.Zoom, Cell.PositionOf(camera.X, camera.Y), camera.Duration);
            return camera.Duration;
        }
        if (showMeetings && FlyToMeeting(quest.StartDialog))
            return GiverFlight;
        return FlyToGiver(GiverFlight);
    }

    private float FlyToGiver(float time)
    {
        if (map.QuestPlace?.Invoke() is not { } place)
            return 0;
        map.mapPanZoom.ZoomTo(ZoomOf(GiverZoom), place, time);
        return time;
    }

    /// <summary>Somebody who walks about is easily lost: the camera goes with him for a while.</summary>
    private void FollowGiver(PuzzleQuest quest)
    {
        IQuestObject? giver = GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject();
        if (!Entity.Exists(giver))
            return;
        giver.StopAndWaitForFollowingCamera(GiverFlight + GiverPause);
        FlyToGiver(GiverFlight);
        Tween.Delay(GiverFlight, () =>
        {
            if (!Entity.Exists(giver) || State.Current.IsAlien || DialogsManager.IsAnyWindowActive())
                return;
            map.mapPanZoom.SetObjectToFollow(giver.PopupQuestTouchInstance.Node, Vector2.Zero);
            Tween.Delay(quest.CameraFollowingTime, map.mapPanZoom.StopFollowing).Start();
        }).Start();
    }

    private bool FlyToMeeting(DialogDescription dialog)
    {
        if (meetings.GetView(dialog.StartMeeting) is not { } place)
            return false;
        float zoom = ZoomOf(MeetingZoom);
        map.mapPanZoom.ZoomTo(zoom, place - new Vector2(0, MeetingHeight * zoom), GiverFlight);
        return true;
    }

    private float ZoomOf(float share) => float.Lerp(map.mapPanZoom.pinchMin, map.mapPanZoom.pinchMax, share);

    private void TryPlayingMeetingDialog(DialogDescription dialog, bool canSkipDialog, bool showMeetings)
    {
        WaitingForDialogue = false;
        if (!IsPlaying && !State.Current.IsAlien)
            map.Run(Play(dialog, canSkipDialog, showMeetings));
    }

    private IEnumerator<Wait> Play(DialogDescription dialog, bool canSkipDialog, bool showMeetings)
    {
        IsPlaying = true;
        if (showMeetings)
            meetings.ProcessMeetingActions(dialog.StartMeeting);
        CutSceneManager.Instance.PlayDialog(DialogType.PlayLine, dialog, canSkipDialog, showMeetings ? BeginLine : null, showMeetings ? meetings.HideCitizenEmotions : null);
        yield return Wait.Until(static () => !CutSceneManager.Instance.IsDialogPlaying);
        if (showMeetings)
            meetings.ProcessMeetingActions(dialog.FinishMeeting);
        IsPlaying = false;
    }

    private void BeginLine(DialogMessage line)
    {
        meetings.ProcessMeetingActions(line.Meeting);
        meetings.ShowCitizenEmotions(line);
    }
}
