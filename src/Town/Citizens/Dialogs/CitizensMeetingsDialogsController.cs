using Quarrowfall.Town.Ui.Dialogues;

namespace Citizens;

/// <summary>Plays the dialogues with which quests begin and end: those who speak come together, and the camera shows them. To be run in a turn on the stage.</summary>
public sealed class CitizensMeetingsDialogsController(Map map)
{
    /// <summary>Seconds between a reward's scene and what is said about it.</summary>
    private const float PauseBeforeFinish = 0.3f;

    /// <summary>How much of the town is seen around whoever gives a quest, from the nearest view to the widest, and the seconds of the flight there.</summary>
    private const float GiverZoom = 0.3f, GiverFlight = 1.5f;

    /// <summary>Seconds for which a giver who walks about stands still when the camera has arrived.</summary>
    private const float GiverPause = 0.5f;

    /// <summary>How much of the town is seen around people who meet, and how far they stand over its middle: what is said lies below them, and the house behind them is seen up to its roof.</summary>
    private const float MeetingZoom = 0.15f, MeetingHeight = 0.05f;

    /// <summary>Seconds in which the camera goes back to the giver, who wears the quest's bubble now.</summary>
    private const float MeetingOver = 0.8f;

    private readonly CitizensMeetingsController meetings = new(map);

    /// <param name="showMeetings">Those who speak come together in the town.</param>
    public IEnumerator<Wait> PlayStartDialog(PuzzleQuest quest, bool canSkipDialog, bool showMeetings)
    {
        // The first words come while the camera is still on its way.
        float flight = FlyToBeginning(quest, showMeetings), start = Time.Now;
        yield return Wait.For(Play(quest.StartDialog, canSkipDialog, showMeetings));
        yield return Wait.Seconds(start + flight - Time.Now);
        if (showMeetings && !quest.IsCameraFollowingCharacter)
            FlyToGiver(MeetingOver);
    }

    /// <param name="showMeetings">Those who speak come together in the town.</param>
    public IEnumerator<Wait> PlayFinishDialog(PuzzleQuest quest, bool canSkipDialog, bool showMeetings)
    {
        yield return Wait.Seconds(PauseBeforeFinish);
        if (showMeetings)
            FlyToMeeting(quest.FinishDialog);
        yield return Wait.For(Play(quest.FinishDialog, canSkipDialog, showMeetings));
    }

    /// <summary>Somebody who walks about is easily lost: the camera goes with him for a while, until a window covers the town. It doesn't when the player leads it elsewhere.</summary>
    public IEnumerator<Wait> FollowGiver(PuzzleQuest quest)
    {
        IQuestObject? giver = GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject();
        if (!Entity.Exists(giver))
            yield break;
        giver.StopAndWaitForFollowingCamera(GiverFlight + GiverPause);
        Tween? flight = FlyToGiver(GiverFlight);
        yield return Wait.Seconds(GiverFlight);
        if (!Entity.Exists(giver) || Stage.Current.IsWindowOpen || flight is { IsRunning: false, Progress: < 1 })
            yield break;
        map.mapPanZoom.SetObjectToFollow(giver.PopupQuestTouchInstance.Node, Vector2.Zero);
        yield return Wait.Seconds(quest.CameraFollowingTime);
        map.mapPanZoom.StopFollowing();
    }

    /// <summary>Answers the seconds until the camera is there.</summary>
    private float FlyToBeginning(PuzzleQuest quest, bool showMeetings)
    {
        if (quest.StartDialogCameraPosition is { } camera)
        {
            map.mapPanZoom.ZoomTo(camera.Zoom, Cell.PositionOf(camera.X, camera.Y), camera.Duration);
            return camera.Duration;
        }
        return showMeetings && FlyToMeeting(quest.StartDialog) || FlyToGiver(GiverFlight) is not null ? GiverFlight : 0;
    }

    private Tween? FlyToGiver(float time) => map.QuestPlace?.Invoke() is { } place ? map.mapPanZoom.ZoomTo(ZoomOf(GiverZoom), place, time) : null;

    private bool FlyToMeeting(DialogDescription dialog)
    {
        if (meetings.GetView(dialog.StartMeeting) is not { } place)
            return false;
        float zoom = ZoomOf(MeetingZoom);
        map.mapPanZoom.ZoomTo(zoom, place - new Vector2(0, MeetingHeight * zoom), GiverFlight);
        return true;
    }

    private float ZoomOf(float share) => float.Lerp(map.mapPanZoom.pinchMin, map.mapPanZoom.pinchMax, share);

    private IEnumerator<Wait> Play(DialogDescription dialog, bool canSkipDialog, bool showMeetings)
    {
        if (showMeetings)
            meetings.ProcessMeetingActions(dialog.StartMeeting);
        yield return Wait.For(CutSceneManager.Instance.Play(
            DialogType.PlayLine, dialog, canSkipDialog, showMeetings ? BeginLine : null, showMeetings ? meetings.HideCitizenEmotions : null));
        if (showMeetings)
            meetings.ProcessMeetingActions(dialog.FinishMeeting);
    }

    private void BeginLine(DialogMessage line)
    {
        meetings.ProcessMeetingActions(line.Meeting);
        if (line.Dance != default)
            Crowd.Dance(map, line.Dance.Position);
        meetings.ShowCitizenEmotions(line);
    }
}
