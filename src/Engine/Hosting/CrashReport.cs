using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Hosting;

/// <summary>For what nobody has caught: it goes to the log, and the player hears where that lies.</summary>
internal static class CrashReport
{
    public static void Watch()
    {
        AppDomain.CurrentDomain.UnhandledException += static (_, crash) => Tell(crash.ExceptionObject as Exception);
        TaskScheduler.UnobservedTaskException += static (_, lost) => Log.Exception(lost.Exception.GetBaseException(), "background work");
    }

    private static void Tell(Exception? error)
    {
        if (error is null)
            return;
        Log.Exception(error, "The game has ended");
        if (error is FileHeldException)
        {
            SystemMessage.Show(Localization.Translate("save_held"), Localization.Translate("save_held_text"));
            return;
        }

        // Without its resources the game has no texts either.
        string title = Localization.Translate("crash") is { Length: > 0 } known ? known : "The game has to close";
        SystemMessage.Show(title, $"{error.Message}\n\n{Localization.Translate("crash_text")}\n{LogFile.Path}");
    }
}
