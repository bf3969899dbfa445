using System.Diagnostics;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Xunit.Runner.InProc.SystemConsole;

namespace Quarrowfall.Town.Tests.SuddenEnds;

/// <summary>
/// The whole game in a process of its own: it leads to one moment and ends hard at a given change of the data folder.
/// Arguments: <see cref="Word"/>, the folder, the moment's name, the number of the change; with 0 it ends as soon as the player's state has been written once.
/// It tells each change on a line.
/// </summary>
internal static class EndingProcess
{
    /// <summary>The first argument, without which the program runs its tests.</summary>
    public const string Word = "end";

    /// <summary>Seconds of the game in which everything that a moment brings about has reached the disk.</summary>
    private const double LongEnough = 8;

    /// <summary>A file is begun, filled and put in its place.</summary>
    private const int ChangesOfWrite = 3;

    private const string StateFile = "prefs-gamestate.txt";

    private static async Task<int> Main(string[] arguments)
    {
        if (arguments is [Word, string folder, string moment, string end])
            Play(folder, Moment.All.First(known => known.Name == moment), int.Parse(end));
        return await ConsoleRunner.Run(arguments);
    }

    private static void Play(string folder, Moment moment, int end)
    {
        HeadlessHost host = Start(folder);
        moment.Prepare();
        State.Player.Save(force: true);
        host.Dispose();

        host = Start(folder);
        OpenTown.WaitFor(host);
        moment.Lead(host);
        State.Player.Save(force: true);
        int changes = 0, ofState = 0;
        SafeFile.Changed += path =>
        {
            Console.Out.WriteLine(++changes);
            if (path.EndsWith(StateFile, StringComparison.Ordinal))
                ofState++;
            if (changes == end || end == 0 && ofState == ChangesOfWrite)
                Kill();
        };
        moment.Act(host);
        host.Run(LongEnough);
        Kill();
    }

    private static HeadlessHost Start(string folder)
    {
        HeadlessHost host = new(folder);
        SceneLoader.Load("game");
        OpenTown.SkipOpening();
        host.Run(4);
        return host;
    }

    /// <summary>Nothing is saved or tidied up any more, as when the system ends a program.</summary>
    private static void Kill()
    {
        Console.Out.Flush();
        Process.GetCurrentProcess().Kill();
        Thread.Sleep(Timeout.Infinite);
    }
}
