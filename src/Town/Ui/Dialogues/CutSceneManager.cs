using Citizens;

namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>Plays the story's dialogues, one at a time: each tap of the player brings the next line.</summary>
public sealed class CutSceneManager : Singleton<CutSceneManager>
{
    [Setting] private CutSceneWindow m_DialogWindow = null!;

    /// <summary>The kinds of which the player doesn't want to see the next one either.</summary>
    private readonly HashSet<DialogType> m_SkipDialogs = [];

    private IEnumerator<DialogMessage>? m_CurrentDialogEnumerator;
    private DialogMessage? shown, m_LastMessageWithZoom;
    private Action<DialogMessage>? preMessage, postMessage;
    private IDisposable? touches;

    public DialogType CurrentDialogType { get; private set; }

    public bool IsDialogPlaying { get; private set; }

    /// <summary>Somebody speaks of the rain.</summary>
    public bool IsRaining => shown is { IsInRain: true };

    /// <summary>Plays a dialogue to its end, for whoever has the stage. It ends too when the routine that waits for it is broken off.</summary>
    /// <inheritdoc cref="PlayDialog"/>
    public IEnumerator<Wait> Play(DialogType type, DialogDescription dialog, bool showSkip, Action<DialogMessage>? preMessageCallback = null, Action<DialogMessage>? postMessageCallback = null)
    {
        if (dialog.Dialog.Count == 0)
            yield break;
        PlayDialog(type, dialog, showSkip, preMessageCallback, postMessageCallback);
        try
        {
            yield return Wait.Until(() => !IsDialogPlaying);
        }
        finally
        {
            if (IsDialogPlaying && m_DialogWindow != null)
                End();
        }
    }

    /// <summary>Begins a dialogue; the one before has to be over.</summary>
    /// <param name="preMessageCallback">Gets each line before it is shown.</param>
    /// <param name="postMessageCallback">Gets each line when the player goes on.</param>
    public void PlayDialog(
        DialogType type, DialogDescription dialogDescription, bool showSkip,
        Action<DialogMessage>? preMessageCallback = null, Action<DialogMessage>? postMessageCallback = null)
    {
        if (dialogDescription.Dialog.Count == 0)
        {
            Log.Warning($"Неправильный диалог. {type}");
            return;
        }
        CurrentDialogType = type;
        (preMessage, postMessage) = (preMessageCallback, postMessageCallback);
        m_LastMessageWithZoom = dialogDescription.Dialog.LastOrDefault(static message => message.Zoom is not null);
        if (m_SkipDialogs.Remove(type))
        {
            ShowLastPlace();
            return;
        }
        m_CurrentDialogEnumerator = dialogDescription.Dialog.GetEnumerator();
        touches?.Dispose();
        touches = TouchLocker.Hold(0);
        m_DialogWindow.Show(showSkip);
        m_DialogWindow.OnShowNextDialogButtonClicked = ShowNextDialogBox;
        m_DialogWindow.OnSkipDialogButtonClicked = ForceStopDialog;
        ShowNextDialogBox();
    }

    public void ClearSkipValue(DialogType type) => m_SkipDialogs.Remove(type);

    /// <summary>The next line, or the end.</summary>
    public void ShowNextDialogBox()
    {
        if (m_CurrentDialogEnumerator is not { } lines)
            return;
        if (shown is { } seen)
            postMessage?.Invoke(seen);
        IsDialogPlaying = lines.MoveNext();
        if (!IsDialogPlaying)
        {
            End();
            return;
        }
        DialogMessage message = shown = lines.Current;
        preMessage?.Invoke(message);
        string text = message.IsTerm ? Localization.Translate(message.Message) : message.Message;

        // A download may have forgotten the words. What happens with them is seen all the same.
        if (text == "")
        {
            CameraZoom(message);
            ShowNextDialogBox();
            return;
        }
        m_DialogWindow.ShowMessage(message, text, CameraZoom(message));
    }

    /// <summary>The player has seen enough.</summary>
    public void ForceStopDialog()
    {
        if (shown is { } seen)
            postMessage?.Invoke(seen);
        ShowLastPlace();
        m_SkipDialogs.Add(CurrentDialogType);
        End();
    }

    /// <summary>The camera ends where the whole dialogue would have led it; one without a place of its own leaves it alone.</summary>
    private void ShowLastPlace()
    {
        if (m_LastMessageWithZoom is { } last)
            CameraZoom(last);
    }

    /// <summary>Answers the seconds that the camera needs.</summary>
    private static float CameraZoom(DialogMessage message)
    {
        if (message.Zoom is not { } place)
            return 0;
        Map.Instance!.mapPanZoom.ZoomTo(place);
        Crowd.MakeWay(Map.Instance, new Cell(place.X, place.Y).Position);
        return place.Duration;
    }

    private void End()
    {
        IsDialogPlaying = false;
        m_CurrentDialogEnumerator = null;
        shown = null;
        m_DialogWindow.Hide();
        touches?.Dispose();
    }
}
