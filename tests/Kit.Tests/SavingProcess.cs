using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Kit.Tests;

/// <summary>Saves one state after the other into the folder that it is given, and tells each that is complete, until it is killed.</summary>
internal static class SavingProcess
{
    private static void Main(string[] arguments)
    {
        Device.UseDataFolder(arguments[0]);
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
