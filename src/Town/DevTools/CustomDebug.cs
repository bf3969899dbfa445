namespace Game.Debugging;

/// <summary>The log as developers see it over the running game, each kind of message in its colour. The console comes and goes with it.</summary>
public sealed class CustomDebug : Component
{
    private const string Template = "Prefabs/Console", Place = "LumoGUI/Canvas";
    private const int m_maxLogLength = 10000;
    private const float SmallestFont = 17, LargestFont = 32;

    [Setting] private Label m_logTextField = null!;

    /// <summary>Its object is the panel that the console shows and hides.</summary>
    [Setting] private ScrollView m_textAreaScroll = null!;

    [Setting] private Button clear = null!;
    [Setting] private Slider fontSize = null!;
    [Setting] private Toggle isOpaque = null!;

    [Setting] private bool m_showError = true;
    [Setting] private bool m_showWarning = true;
    [Setting] private bool m_showAssertion;
    [Setting] private bool m_showLog;

    /// <summary>The end is to be seen as soon as the new text has its place.</summary>
    private bool resetPosition = true;

    /// <summary>Null until a developer has unlocked it.</summary>
    public static CustomDebug? Current { get => Remembered<CustomDebug>.Value; private set => Remembered<CustomDebug>.Value = value; }

    public Quarrowfall.Town.DevTools.Console Console => Get<Quarrowfall.Town.DevTools.Console>()!;

    /// <summary>Brings console and log over everything, for the rest of this run.</summary>
    public static void CreateConsole()
    {
        if (Current == null)
            Current = Resources.Load<SceneObject>(Template)!.Clone(World.Current.Find(Place)!.Node).Get<CustomDebug>();
    }

    /// <summary>Whoever has unlocked it keeps it for the rest of this run, also after a scene without it.</summary>
    public static void BringBack()
    {
        if (!ReferenceEquals(Current, null))
            CreateConsole();
    }

    public void ActiveLogPanel()
    {
        SceneObject panel = m_textAreaScroll.Object;
        panel.SetActive(!panel.IsActive);
    }

    /// <summary>Opens the panel on other lines than those of the log.</summary>
    public void Show(IEnumerable<string> lines)
    {
        foreach (string line in lines)
            Add(line, "white");
        m_textAreaScroll.Object.SetActive(true);
    }

    protected override void OnCreated()
    {
        clear.Click.Add(() => m_logTextField.Text = "");
        fontSize.Changed.Add(value =>
        {
            m_logTextField.Size = MathF.Floor(float.Lerp(SmallestFont, LargestFont, value));
            Fit();
        });
        isOpaque.Changed.Add(isOn => m_textAreaScroll.Get<Image>()!.Alpha = isOn ? 1 : 0.5f);
        foreach (string entry in LogFile.Entries())
            Add(entry, "white");
        Log.Written += AnyLog;
        m_textAreaScroll.Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (!resetPosition)
            return;
        resetPosition = false;
        m_textAreaScroll.Position = Vector2.Zero;
    }

    protected override void OnDestroyed() => Log.Written -= AnyLog;

    private void Fit()
    {
        UiRect area = m_logTextField.Node.Rect!;
        area.Height = m_logTextField.Measure(area.Size.X).Y;
    }

    private void AnyLog(string message, string trace, LogKind kind)
    {
        (bool isShown, string color) = kind switch
        {
            LogKind.Error or LogKind.Exception => (m_showError, "red"),
            LogKind.Assert => (m_showAssertion, "green"),
            LogKind.Warning => (m_showWarning, "orange"),
            _ => (m_showLog, "grey"),
        };
        if (isShown)
            Add($"{DateTime.Now}, {kind}:\n{message}\nTrace:{trace}", color);
    }

    /// <summary>A text that has grown too long begins anew with its latest entry. Who reads the end keeps seeing the end.</summary>
    private void Add(string entry, string color)
    {
        string block = $"\n<color={color}>{RichText.Escape(entry)}</color>\n", text = m_logTextField.Text + block;
        bool isFull = text.Length >= m_maxLogLength;
        resetPosition |= isFull || m_textAreaScroll.Position.Y <= 0.001f;
        m_logTextField.Text = isFull ? block : text;
        Fit();
    }
}
