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
/// What the program says to its developers. The game may switch the texts off; whoever watches for faults (the tests, the play tool)
/// still counts every error through <see cref="Faults"/>.
/// </summary>
public static class Log
{
    private static bool isTelling;

    /// <summary>Whether messages reach the listeners and the console.</summary>
    public static bool IsOn { get; set; } = true;

    public static event Action<string, string, LogKind>? Written;

    /// <summary>Errors and exceptions, whatever the switch says.</summary>
    public static event Action<string>? Faults;

    public static void Info(string message) => Write(message, "", LogKind.Log);
    public static void Warning(string message) => Write(message, "", LogKind.Warning);
    public static void Error(string message) => Write(message, "", LogKind.Error);

    public static void Exception(Exception error, string where = "") =>
        Write(where == "" ? $"{error.GetType().Name}: {error.Message}" : $"{where}: {error.GetType().Name}: {error.Message}", error.StackTrace ?? "", LogKind.Exception);

    private static void Write(string message, string trace, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception or LogKind.Assert)
            Faults?.Invoke(trace == "" ? message : $"{message}\n{trace}");

        // A listener that logs something itself must not be called again for it.
        if (!IsOn || isTelling)
            return;
        isTelling = true;
        try
        {
            Written?.Invoke(message, trace, kind);
            if (kind != LogKind.Log)
                Console.Error.WriteLine($"{kind}: {message}{(trace == "" ? "" : "\n" + trace)}");
        }
        finally
        {
            isTelling = false;
        }
    }
}
