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

    private sealed class LastAnswer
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
    public static bool IsComplete { get => World.Current.Part<LastAnswer>().IsGiven; private set => World.Current.Part<LastAnswer>().IsGiven = value; }

    /// <summary>What to do for a version that is too old, once the player has read it.</summary>
    public static Action OpenStorePage { get; set; } = static () => { };

    public static void Show(Message message)
    {
        MessageBox box = m_fsm.Get<MessageBox>()!;
        box.Fill(message);
        m_fsm.Show(WindowShade);
    }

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
        Show(new(title, text) { Answers = [new("okey", action)] });
    }

    // The usual kinds of messages, each in one call.

    public static void Show(string titleTerm, string descriptionTerm, string buttonTerm, Action? callback, bool showExitButton, Action? closeCallback, bool showFade) =>
        Show(new(titleTerm, descriptionTerm) { Answers = [new(buttonTerm, callback)], HasCross = showExitButton, OnCross = closeCallback, IsShaded = showFade });

    public static void Show(string titleTerm, string descriptionTerm, string buttonTerm, Action? callback, Action? closeCallback, bool citizenIcon, WindowSize size) =>
        Show(new(titleTerm, descriptionTerm) { Answers = [new(buttonTerm, callback)], HasCross = true, OnCross = closeCallback, HasCitizen = citizenIcon, Size = size });

    public static void Show(
        string titleTerm, string descriptionTerm, string leftButtonTerm, string rightButtonTerm,
        Action? leftCallback, Action? rightCallback, bool showExitButton, Action? closeCallback, bool showFade) =>
        Show(new(titleTerm, descriptionTerm)
        {
            Answers = [new(leftButtonTerm, leftCallback), new(rightButtonTerm, rightCallback)], HasCross = showExitButton, OnCross = closeCallback, IsShaded = showFade,
        });

    /// <summary>Shows finished texts, without any button but the cross.</summary>
    public static void Show(string message, string title, bool showExitButton, Action? closeCallback, bool showFade) =>
        Show(new(title, message) { IsTranslated = true, HasCross = showExitButton, OnCross = closeCallback, IsShaded = showFade });

    public static void Close()
    {
        if (DialogsManager.IsWindowFSMInstantiated(m_windowName))
            m_fsm.Hide();
    }

    private void Fill(Message message)
    {
        isAnswered = false;
        m_title.Text = message.FullTitle;
        m_description.Text = message.FullText;
        m_windowTransform.Rect!.Height = (int)message.Size;
        m_icon.Object.SetActive(message.HasCitizen);
        m_Fade.Object.SetActive(message.IsShaded);
        m_ExitButton.Node.Parent!.Object.SetActive(message.HasCross);
        LumoUISimpleBase.SetActiveButtons(false, m_leftButton, m_middleButton, m_rightButton);
        Action? cross = message.OnCross;
        switch (message.Answers)
        {
            case []:
                break;
            case [var only]:
                IsComplete = false;
                cross += static () => IsComplete = true;
                Offer(m_middleButton, m_middleButtonText, only with { Action = (static () => IsComplete = true) + only.Action });
                break;
            case [var left, var right]:
                Offer(m_leftButton, m_leftButtonText, left);
                Offer(m_rightButton, m_rightButtonText, right);
                break;
            default:
                throw new ArgumentException($"The message {message.TitleTerm} has {message.Answers.Count} answers, but the box has room for two.", nameof(message));
        }
        m_ExitButton.NotFsmAction = () => Take(cross);
    }

    private void Offer(LumoUISimpleButton button, Label text, Message.Answer answer)
    {
        button.Object.SetActive(true);
        text.Text = Localization.Translate(answer.Term);
        button.NotFsmAction = () => Take(() =>
        {
            m_fsm.Hide();
            if (answer.Action is { } action)
                Tween.Delay(ActionDelay, action).RealTime().Start();
        });
    }

    /// <summary>The first answer counts. The box lies over what keeps touches from windows on their way out, so a quick finger may give another.</summary>
    private void Take(Action? answer)
    {
        if (isAnswered)
            return;
        isAnswered = true;
        answer?.Invoke();
    }
}
