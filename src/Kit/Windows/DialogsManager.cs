namespace Quarrowfall.Kit.Windows;

/// <summary>The way to every window: each is copied from its template "Windows/LUI/NAME" when it is first asked for, and then kept.</summary>
public static class DialogsManager
{
    private const string ContainerPath = "LumoGUI/Canvas/Windows";

    /// <summary>The windows of one run of the game.</summary>
    private sealed class Windowing
    {
        public readonly Dictionary<string, WindowAnimationController> Windows = [];
        public readonly Signal<string> Opened = new(), Closed = new();
        public SceneObject? Container;
    }

    private static Windowing Present => World.Current.Part<Windowing>();
    private static Dictionary<string, WindowAnimationController> KnownWindows => Present.Windows;

    /// <summary>A window begins to show. Its name begins with that of its template.</summary>
    public static Signal<string> SomeWindowOpened => Present.Opened;

    /// <summary>A window has been hidden.</summary>
    public static Signal<string> SomeWindowClosed => Present.Closed;

    /// <summary>The object that holds the windows.</summary>
    public static SceneObject WindowsLgui
    {
        get
        {
            Windowing here = Present;
            if (here.Container == null)
                here.Container = World.Current.Find(ContainerPath);
            return here.Container != null ? here.Container : throw new InvalidOperationException($"The scene has no {ContainerPath}.");
        }
    }

    internal static IEnumerable<WindowAnimationController> Windows => KnownWindows.Values.Where(static window => window != null);

    /// <summary>Whether there is such a window of the town; buttons without one lead nowhere.</summary>
    public static bool HasWindow(string windowName) => Resources.List<SceneObject>("Windows/LUI").Contains($"Windows/LUI/{windowName}", StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// A window, hidden until its <see cref="WindowAnimationController.Show"/>. Those of the match-3 level lie in a folder of their own, "Match3/".
    /// </summary>
    public static WindowAnimationController GetWindowFSMLumoUI(string windowName, string additionalPath = "")
    {
        ArgumentNullException.ThrowIfNull(windowName);
        if (Find(windowName, out WindowAnimationController? known))
            return known;
        SceneObject? template = Resources.Load<SceneObject>($"Windows/LUI/{additionalPath}{windowName}");
        return template != null
            ? GetWindowFSMLumoUIFromBundle(windowName, template)
            : throw new ArgumentException($"Ошибка создания окна: указан неправильный путь или неверное имя префаба {windowName}.", nameof(windowName));
    }

    /// <summary>A window, hidden until it is shown, from a template that came with a download.</summary>
    public static WindowAnimationController GetWindowFSMLumoUIFromBundle(string windowName, SceneObject template)
    {
        if (Find(windowName, out WindowAnimationController? known))
            return known;
        if (template.Get<WindowAnimationController>() == null)
            throw new ArgumentException($"Ошибка создания окна: на префабе {windowName} отсутствует компонент FSM.", nameof(windowName));
        return KnownWindows[windowName] = template.Clone(WindowsLgui.Node).Get<WindowAnimationController>()!;
    }

    /// <summary>A component of a window, on its top object or on the part that shows and hides.</summary>
    public static T? GetWindowReference<T>(string windowName, string additionalPath = "") where T : Component
    {
        WindowAnimationController controller = GetWindowFSMLumoUI(windowName, additionalPath);
        T? found = controller.Get<T>();
        return found != null ? found : controller.GetWindowTransform().Object.Get<T>();
    }

    public static bool IsWindowFSMInstantiated(string windowName) => Find(windowName, out _);

    public static bool IsWindowActive(string windowName) => Find(windowName, out WindowAnimationController? window) && window.IsActiveWindow;

    public static bool IsAnyWindowActive() => Windows.Any(static window => window.IsActiveWindow);

    /// <summary>The first window that shows, in the order in which they were made.</summary>
    public static WindowAnimationController? GetActiveWindow() => Windows.FirstOrDefault(static window => window.IsActiveWindow);

    /// <summary>It shows, and no other lies over it.</summary>
    public static bool IsOnTop(string windowName) => Find(windowName, out WindowAnimationController? window) && window.IsActiveWindow
        && !Windows.Any(other => other.IsActiveWindow && other.Node.SiblingIndex > window.Node.SiblingIndex);

    /// <summary>Forgets a window; its object stays.</summary>
    public static void RemoveWindow(string windowName) => KnownWindows.Remove(windowName);

    /// <summary>Between town and level all windows go and are made anew when they are next needed.</summary>
    public static void DestroyAllWindows()
    {
        KnownWindows.Clear();
        Node holder = WindowsLgui.Node;
        holder.DestroyChildren();
    }

    internal static void OnSomeWindowOpened(SceneObject window)
    {
        SomeWindowOpened.Invoke(window.Name);
        window.Node.MoveToFront();
    }

    /// <summary>Tells everybody that a window has closed, or what counts as one without being made here.</summary>
    public static void OnSomeWindowClosed(string windowName) => SomeWindowClosed.Invoke(windowName);

    private static bool Find(string name, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out WindowAnimationController? window) =>
        KnownWindows.TryGetValue(name, out window) && window != null;
}
