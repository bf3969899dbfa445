namespace Quarrowfall.Kit.Messages;

/// <summary>The window that every message of the game comes in. It exists once and is filled anew each time.</summary>
public sealed class MessageBox : Component
{
    private const string m_windowName = "MessageBoxWindow";
    private const float WindowShade = 0.43f;

    /// <summary>Real seconds from the click until its action runs: the box has gone by then.</summary>
    private const float ActionDelay = 0.75f;

    private static WindowAnimationController m_fsm => DialogsManager.GetWindowFSMLumoUI(m_windowName);

    public enum Error
    {
        Unkown,
        ConnectionProblem,
        ServerError,
        AnotherDeviceConnected,
        UpdateRequired,
    }

    private sealed class Answer
    {
        public bool IsGiven;
    }

    /// <summary>The box's height.</summary>
    public enum WindowSize
    {
        minSize = 345,
        defaultSize = 370,
    }

    [Setting] private Label m_title = null!;
    [Setting] private Label m_description = null!;
    [Setting] private Label m_leftButtonText = null!;
    [Setting] private Label m_rightButtonText = null!;
    [Setting] private Label m_middleButtonText = null!;
    [Setting] private LumoUISimpleButton m_leftButton = null!;
    [Setting] private LumoUISimpleButton m_middleButton = null!;
    [Setting] private LumoUISimpleButton m_rightButton = null!;
    [Setting] private Image m_icon = null!;
    [Setting] private Node m_windowTransform = null!;

    /// <summary>The box's own shade, for where nothing else darkens what lies behind; it comes and goes with the box.</summary>
    [Setting] private Image m_Fade = null!;

    /// <summary>The close cross; what stands around it goes with it.</summary>
    [Setting] private LumoUISimpleButton m_ExitButton = null!;

    private bool isAnswered;

    public static bool Visible => DialogsManager.IsWindowActive(m_windowName);

    /// <summary>The last message with one button has been answered.</summary>
    public static bool IsComplete { get => World.Current.Part<Answer>().IsGiven; private set => World.Current.Part<Answer>().IsGiven = value; }

    /// <summary>What to do for a version that is too old, once the player has read it.</summary>
    public static Action OpenStorePage { get; set; } = static () => { };

    public static void Show(Error error, Action? onClose)
    {
        (string title, string text) = error switch
        {
            Error.ConnectionProblem => ("error_title", "error_no_internet"),
            Error.AnotherDeviceConnected => ("error_title", "error_another_device"),
            Error.UpdateRequired => ("attention_title", "error_update_required"),
            _ => ("error_title", "error_internal"),
        };
        Action? action = error == Error.UpdateRequired ? onClose + (() => OpenStorePage()) : onClose;
        Show(title, text, "okey", action, showExitButton: false, closeCallback: null, showFade: true);
    }

    public static void Show(string titleTerm, string descriptionTerm, string buttonTerm, Action? callback, bool showExitButton, Action? closeCallback, bool showFade) =>
        Open().FillWithOneButton(titleTerm, descriptionTerm, buttonTerm, callback, showExitButton, closeCallback, showFade, citizenIcon: true, WindowSize.defaultSize);

    public static void Show(string titleTerm, string descriptionTerm, string buttonTerm, Action? callback, Action? closeCallback, bool citizenIcon, WindowSize size) =>
        Open().FillWithOneButton(titleTerm, descriptionTerm, buttonTerm, callback, showExitButton: true, closeCallback, showFade: true, citizenIcon, size);

    /// <param name="values">Stand in the description where it says {0}, {1} and so on.</param>
    public static void Show(
        string titleTerm, string descriptionTerm, string leftButtonTerm, string rightButtonTerm,
        Action? leftCallback, Action? rightCallback, bool showExitButton, Action? closeCallback, bool showFade, params object[] values)
    {
        MessageBox box = Open();
        string description = Localization.Translate(descriptionTerm);
        box.SetTexts(Localization.Translate(titleTerm), values.Length == 0 ? description : string.Format(description, values));
        box.m_leftButtonText.Text = Localization.Translate(leftButtonTerm);
        box.m_rightButtonText.Text = Localization.Translate(rightButtonTerm);
        box.ShowButtons(sides: true, middle: false);
        box.SetExit(showExitButton, closeCallback, showFade);
        box.SetAction(box.m_leftButton, leftCallback);
        box.SetAction(box.m_rightButton, rightCallback);
        m_fsm.Show(WindowShade);
    }

    /// <summary>Shows finished texts, without any button but the cross.</summary>
    public static void Show(string message, string title, bool showExitButton, Action? closeCallback, bool showFade)
    {
        MessageBox box = Open();
        box.ShowButtons(sides: false, middle: false);
        box.SetExit(showExitButton, closeCallback, showFade);
        box.SetTexts(title, message);
        m_fsm.Show(WindowShade);
    }

    public static void Close()
    {
        if (DialogsManager.IsWindowFSMInstantiated(m_windowName))
            m_fsm.Hide();
    }

    private static MessageBox Open()
    {
        MessageBox box = m_fsm.Get<MessageBox>()!;
        box.isAnswered = false;
        return box;
    }

    private void FillWithOneButton(
        string titleTerm, string descriptionTerm, string buttonTerm, Action? callback,
        bool showExitButton, Action? closeCallback, bool showFade, bool citizenIcon, WindowSize size)
    {
        IsComplete = false;
        SetTexts(Localization.Translate(titleTerm), Localization.Translate(descriptionTerm));
        m_middleButtonText.Text = Localization.Translate(buttonTerm);
        ShowButtons(sides: false, middle: true);
        m_windowTransform.Rect!.Height = (int)size;
        m_icon.Object.SetActive(citizenIcon);
        SetExit(showExitButton, closeCallback + (static () => IsComplete = true), showFade);
        SetAction(m_middleButton, (static () => IsComplete = true) + callback);
        m_fsm.Show(WindowShade);
    }

    private void SetTexts(string title, string description)
    {
        m_title.Text = title;
        m_description.Text = description;
    }

    private void ShowButtons(bool sides, bool middle)
    {
        LumoUISimpleBase.SetActiveButtons(sides, m_leftButton, m_rightButton);
        LumoUISimpleBase.SetActiveButtons(middle, m_middleButton);
    }

    private void SetExit(bool isShown, Action? closeCallback, bool showFade)
    {
        m_ExitButton.Node.Parent!.Object.SetActive(isShown);
        m_ExitButton.NotFsmAction = () => Take(closeCallback);
        m_Fade.Object.SetActive(showFade);
    }

    private void SetAction(LumoUISimpleButton button, Action? callback) => button.NotFsmAction = () => Take(() =>
    {
        m_fsm.Hide();
        if (callback is not null)
            Tween.Delay(ActionDelay, callback).RealTime().Start();
    });

    /// <summary>The first answer counts. The box lies over what keeps touches from windows on their way out, so a quick finger may give another.</summary>
    private void Take(Action? answer)
    {
        if (isAnswered)
            return;
        isAnswered = true;
        answer?.Invoke();
    }
}
