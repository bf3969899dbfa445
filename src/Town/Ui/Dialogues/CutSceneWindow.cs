namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>Two people before the darkened town, and what they say between them. New words push the older ones up.</summary>
public sealed class CutSceneWindow : Component
{
    private const int MostBoxes = 3;
    private const float LeavingTime = 0.2f;

    /// <summary>Of the small arrow: the next words come up where it stands.</summary>
    private const float GoOnTime = 0.1f;

    /// <summary>Seconds until the town gets light again: by then the next dialogue has begun, if one follows.</summary>
    private const float StayOfShade = 0.1f;

    [Setting] private OpacityGroup m_Fade = null!;

    /// <summary>Everybody with his words, and the buttons.</summary>
    [Setting] private OpacityGroup m_People = null!;

    /// <summary>Stacks the speech boxes, the newest at the bottom.</summary>
    [Setting] private SceneObject m_DialoguesContent = null!;
    [Setting] private DialogGuy m_LeftGuy = null!;
    [Setting] private DialogGuy m_RightGuy = null!;
    [Setting] private Button m_ShowNextDialogButton = null!;

    /// <summary>The small arrow, there only while a tap brings the next line.</summary>
    [Setting] private OpacityGroup m_GoOn = null!;

    [Setting] private Button m_SkipButton = null!;
    [Setting] private DialogBox m_DialogBox = null!;

    /// <summary>Seconds in which a box rises.</summary>
    [Setting] private float m_DialogBoxUpAnimationTime = 0.3f;
    [Setting] private float m_offsetBetweenDialogBoxes = 12;

    /// <summary>How a person appears; the town darkens in the same time.</summary>
    [Setting] private Clip m_DialogGuyWakeAnimationClip = null!;

    private readonly List<DialogBox> m_AllDialogBoxes = [];
    private DialogGuy? speaker;
    private bool maySkip;

    /// <summary>What is said as soon as those who spoke before have left.</summary>
    private Action? next;

    /// <summary>After a harvest they stay until it is counted.</summary>
    private static bool AreCountersThere
    {
        get
        {
            Node? counters = GameScreen.Current.PlaceOf(HudPart.Prestige);
            return counters != null && counters.Object.IsActiveInScene && OnScreen.PlaceOf(counters).Overlaps(new(0, 0, Screen.Width, Screen.Height));
        }
    }

    /// <summary>A tap brings the next line.</summary>
    private bool TakesTaps
    {
        set
        {
            m_ShowNextDialogButton.Enabled = value;
            m_GoOn.ShowSoftly(value, GoOnTime);
        }
    }

    public Action? OnShowNextDialogButtonClicked { get; set; }
    public Action? OnSkipDialogButtonClicked { get; set; }

    public void Show(bool showSkip)
    {
        maySkip = showSkip;
        Object.SetActive(true);
        m_Fade.ShowSoftly(true, m_DialogGuyWakeAnimationClip.Length);
    }

    /// <summary>Everybody leaves and the town gets light, and then the window is off.</summary>
    public void Hide()
    {
        Tween.Stop(this);
        next = null;
        maySkip = false;
        m_People.Leave(LeavingTime, () =>
        {
            Reset();
            next?.Invoke();
            next = null;
        });
        m_Fade.Leave(LeavingTime, () =>
        {
            m_Fade.Object.SetActive(false);
            Object.SetActive(false);
        }, StayOfShade);
    }

    /// <param name="text">The line in the player's language.</param>
    /// <param name="cameraZoomTime">The player can't go on before the camera has arrived.</param>
    public void ShowMessage(DialogMessage line, string text, float cameraZoomTime)
    {
        if (m_People.IsLeaving())
        {
            next += () => ShowMessage(line, text, cameraZoomTime);
            return;
        }
        m_People.Object.SetActive(true);
        if (line.HidePreviousMessages)
            m_AllDialogBoxes.TakeLast(MostBoxes).ToList().ForEach(static box => box.Hide());
        else if (m_AllDialogBoxes.Count >= MostBoxes)
            m_AllDialogBoxes[^MostBoxes].Hide();

        float wait = GiveWordTo(line.Character) ? m_DialogGuyWakeAnimationClip.Length : 0;
        speaker!.Speak(line.Emotion);
        DialogBox box = m_DialogBox.Object.Clone(m_DialoguesContent.Node).Get<DialogBox>()!;
        box.Text = text;
        box.Object.SetActive(false);
        m_AllDialogBoxes.Add(box);
        bool isLeft = speaker == m_LeftGuy;
        Tween.Delay(wait, () => box.Rise(isLeft, m_DialogBoxUpAnimationTime, m_offsetBetweenDialogBoxes)).Target(this).Start();

        TakesTaps = false;
        Tween.Delay(Math.Max(wait + m_DialogBoxUpAnimationTime, cameraZoomTime), () => TakesTaps = true).Target(this).Start();
    }

    protected override void OnCreated()
    {
        m_ShowNextDialogButton.Click.Add(() => OnShowNextDialogButtonClicked?.Invoke());
        m_SkipButton.Click.Add(() => OnSkipDialogButtonClicked?.Invoke());
    }

    /// <summary>The button to skip it comes when the town's counters have left its place.</summary>
    protected override void OnUpdate()
    {
        if (maySkip && !m_SkipButton.Object.IsActive && !m_People.IsLeaving() && !AreCountersThere)
            m_SkipButton.Object.SetActive(true);
    }

    /// <summary>Forgets the dialogue and everyone in it.</summary>
    private void Reset()
    {
        m_People.Object.SetActive(false);
        m_SkipButton.Object.SetActive(false);
        m_GoOn.Object.SetActive(false);
        m_AllDialogBoxes.ForEach(static box => box.Object.Destroy());
        m_AllDialogBoxes.Clear();
        m_LeftGuy.ResetState();
        m_RightGuy.ResetState();
        speaker = null;
    }

    /// <summary>
    /// The first to speak stands on the left, the next one on the right; a third takes the place of whoever didn't speak last.
    /// Answers whether someone had to come for it.
    /// </summary>
    private bool GiveWordTo(CitizenName character)
    {
        DialogGuy? known = m_LeftGuy.IsSpeaking(character) ? m_LeftGuy : m_RightGuy.IsSpeaking(character) ? m_RightGuy : null;
        if (known != null)
        {
            speaker = known;
            return false;
        }
        speaker = speaker == m_LeftGuy ? m_RightGuy : m_LeftGuy;
        speaker.Initialize(character);

        // Whoever had to leave for it takes his words along.
        m_AllDialogBoxes.FindAll(box => box.IsLeft == (speaker == m_LeftGuy)).ForEach(static box => box.Leave());
        return true;
    }
}
