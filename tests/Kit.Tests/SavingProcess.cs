using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;
using Xunit.Runner.InProc.SystemConsole;

namespace Quarrowfall.Kit.Tests;

/// <summary>Saves one state after the other into the folder that it is given, and tells each that is complete, until it is killed.</summary>
internal static class SavingProcess
{
    /// <summary>The first argument, without which the program runs its tests.</summary>
    public const string Word = "save";

    private static async Task<int> Main(string[] arguments)
    {
        if (arguments is [Word, string folder])
            Save(folder);
        return await ConsoleRunner.Run(arguments);
    }

    private static void Save(string folder)
    {
        Device.UseDataFolder(folder);
        Prefs.Data store = Prefs.Load("gamestate");
        for (int number = store.Get<int>("number") + 1; ; number++)
        {
            store.Set("number", number);
            store.Set("copies", Enumerable.Repeat<object?>(number, 20_000).ToList());
            store.Save();
            Console.Out.WriteLine(number);
            Console.Out.Flush();
        }
    }
}
