namespace Quarrowfall.Engine.Logging;

public enum LogKind
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

/// <summary>
/// What the program says to its developers. The game may switch off what is shown; warnings and errors always go to the <see cref="LogFile"/>,
/// and whoever watches for faults (the tests, the play tool) counts every error through <see cref="Faults"/>.
/// </summary>
public static class Log
{
    /// <summary>Players start the game without a console; whoever works on it sees at once what goes wrong.</summary>
    private static readonly bool HasConsole = !Directory.Exists(Path.Combine(AppContext.BaseDirectory, "resources"));

    [ThreadStatic]
    private static bool isTelling;

    /// <summary>Whether messages reach the listeners.</summary>
    public static bool IsOn { get; set; } = true;

    public static event Action<string, string, LogKind>? Written;

    /// <summary>Errors and exceptions, whatever the switch says.</summary>
    public static event Action<string>? Faults;

    public static void Info(string message) => Write(message, "", LogKind.Log);
    public static void Warning(string message) => Write(message, "", LogKind.Warning);
    public static void Error(string message) => Write(message, "", LogKind.Error);

    public static void Exception(Exception error, string where = "") =>
        Write(where == "" ? $"{error.GetType().Name}: {error.Message}" : $"{where}: {error.GetType().Name}: {error.Message}", TraceOf(error), LogKind.Exception);

    /// <summary>With all that has led to it, if that was another exception.</summary>
    private static string TraceOf(Exception error) => error.InnerException is null ? error.StackTrace ?? "" : error.ToString();

    private static void Write(string message, string trace, LogKind kind)
    {
        (message, trace) = (PrivateWords.Hide(message), PrivateWords.Hide(trace));
        if (kind != LogKind.Log)
        {
            LogFile.Add(message, trace, kind);
            if (HasConsole)
                Show($"{kind}: {message}{(trace == "" ? "" : "\n" + trace)}");
        }
        if (kind is LogKind.Error or LogKind.Exception or LogKind.Assert)
            Faults?.Invoke(trace == "" ? message : $"{message}\n{trace}");

        // A listener that logs something itself must not be called again for it.
        if (!IsOn || isTelling)
            return;
        isTelling = true;
        try
        {
            Written?.Invoke(message, trace, kind);
        }
        finally
        {
            isTelling = false;
        }
    }

    private static void Show(string entry)
    {
        try
        {
            Console.Error.WriteLine(entry);
        }
        catch (IOException)
        {
            // The terminal was closed, and the game with it: it still has to save.
        }
    }
}
