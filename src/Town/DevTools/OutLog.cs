namespace Quarrowfall.Town.DevTools;

/// <summary>The log over the running game, with a list for each kind of message. It comes with the developer console.</summary>
public sealed class OutLog : Component
{
    private const int MostLines = 401, TapsToOpen = 10;

    /// <summary>The lists of one run of the game, which outlive the scene: messages, warnings and errors.</summary>
    private sealed class Lists
    {
        public readonly List<string>[] Kinds = [[], [], []];
    }

    private static readonly Color[] Colors = [Color.White, new(1, 0.88f, 0.3f), new(1, 0.42f, 0.35f)];

    [Setting] private Button corner = null!;
    [Setting] private SceneObject window = null!;

    /// <summary>One for each list, and one for what else there is.</summary>
    [Setting] private Button[] tabs = [];
    [Setting] private SceneObject list = null!;
    [Setting] private SceneObject config = null!;

    [Setting] private Label text = null!;
    [Setting] private Button clear = null!;
    [Setting] private Slider fontSize = null!;
    [Setting] private Button clearAll = null!;
    [Setting] private Button close = null!;

    private int selected, taps;
    private bool isChanged;

    private static List<string>[] Kinds => World.Current.Part<Lists>().Kinds;

    /// <summary>For a hidden place that opens the viewer after ten taps, once there is one.</summary>
    public static void OnClickSwitch()
    {
        OutLog? viewer = Remembered<OutLog>.Value;
        if (viewer != null && !viewer.window.IsActive && ++viewer.taps >= TapsToOpen)
            viewer.Show(true);
    }

    protected override void OnCreated()
    {
        Remembered<OutLog>.Value = this;
        if (Array.TrueForAll(Kinds, static lines => lines.Count == 0))
            foreach (string entry in LogFile.Entries())
                Add(ListOf(Enum.Parse<LogKind>(entry.Split('\n')[0].Split(' ')[^1].TrimEnd(':'))), entry);
        Log.Written += HandleLog;
        corner.Click.Add(() => Show(!window.IsActive));
        close.Click.Add(() => Show(false));
        clear.Click.Add(() =>
        {
            Kinds[selected].Clear();
            isChanged = true;
        });
        clearAll.Click.Add(Preferences.Clear);
        fontSize.Changed.Add(size =>
        {
            text.Size = MathF.Floor(size);
            isChanged = true;
        });
        foreach ((int number, Button tab) in tabs.Index())
            tab.Click.Add(() => Select(number));
        Select(0);
        Show(false);
    }

    protected override void OnDestroyed() => Log.Written -= HandleLog;

    protected override void OnUpdate()
    {
        if (!isChanged || !window.IsActive || selected >= Kinds.Length)
            return;
        isChanged = false;
        text.Text = string.Join('\n', Kinds[selected]);
        text.Color = Colors[selected];
        UiRect area = text.Node.Rect!;
        area.Height = text.Measure(area.Size.X).Y;
    }

    private void Show(bool isShown)
    {
        window.SetActive(isShown);
        corner.Object.GetInChildren<Label>()!.Text = isShown ? "X" : "O";
        taps = 0;
    }

    private void Select(int tab)
    {
        selected = tab;
        isChanged = true;
        list.SetActive(tab < Kinds.Length);
        config.SetActive(tab >= Kinds.Length);
        for (int i = 0; i < tabs.Length; i++)
            tabs[i].Interactable = i != tab;
    }

    /// <summary>The message is one line and its trace another.</summary>
    private void HandleLog(string message, string trace, LogKind kind)
    {
        if (kind == LogKind.Assert)
            return;
        List<string> lines = ListOf(kind);
        Add(lines, message);
        Add(lines, trace);
        isChanged = true;
    }

    private static List<string> ListOf(LogKind kind) => Kinds[kind switch { LogKind.Log => 0, LogKind.Warning => 1, _ => 2 }];

    private static void Add(List<string> lines, string line)
    {
        if (lines.Count >= MostLines)
            lines.RemoveAt(0);
        lines.Add(line);
    }
}
