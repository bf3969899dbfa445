using System.Diagnostics;
using Game;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Town.Tests.SuddenEnds;

/// <summary>
/// Whenever the game ends, the player has all of what he did last, or nothing of it, and nothing twice. Usually each <see cref="Moment"/> is tried
/// with the first end that could part what belongs together, after the player's state was written once; with QUARROWFALL_EVERY_END=1 the game is ended at every change of the data folder.
/// </summary>
public sealed class SuddenEndTests : PlayedGame
{
    /// <summary>Seconds in which the town opens and takes in what a level has brought.</summary>
    private const double LongestStart = 8;

    private static readonly bool IsEveryEndTried = Environment.GetEnvironmentVariable("QUARROWFALL_EVERY_END") == "1";

    public static TheoryData<string> Moments => [.. Moment.All.Select(static moment => moment.Name)];

    [Theory]
    [MemberData(nameof(Moments))]
    public void ThePlayerHasAllOfItOrNothing(string name)
    {
        Moment moment = Moment.All.First(known => known.Name == name);
        List<string> faults = [];
        int last = IsEveryEndTried ? int.MaxValue : moment.End;
        for (int end = IsEveryEndTried ? 1 : moment.End; end <= last; end++)
        {
            int changes = EndAt(moment, end);
            if (changes < end)
                last = changes;
            Start();
            Host.Run(LongestStart);
            string found = moment.Look();

            // Who still has nothing of it although the game wasn't ended in the middle hasn't got it at all.
            if (found != moment.After && (found != moment.Before || changes < Math.Max(end, 1)))
                faults.Add($"ended at change {Math.Min(changes, end)}: {found}");
        }
        Assert.True(faults.Count == 0, $"{name}: {moment.Before} -> {moment.After}\n{string.Join('\n', faults)}");
    }

    /// <summary>Answers how many changes there were until the end.</summary>
    private int EndAt(Moment moment, int change)
    {
        Directory.Delete(Folder.Path, recursive: true);
        Device.UseDataFolder(Folder.Path);
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [typeof(EndingProcess).Assembly.Location, EndingProcess.Word, Folder.Path, moment.Name, $"{change}"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,

            // Who is killed would leave his pipes for debuggers among the temporary files.
            Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
        })!;
        Task<string> errors = game.StandardError.ReadToEndAsync();
        int changes = game.StandardOutput.ReadToEnd().Split('\n').Count(static line => int.TryParse(line, out _));
        game.WaitForExit();
        Assert.False(errors.Result.Contains("Unhandled exception", StringComparison.Ordinal), errors.Result);
        return changes;
    }
}
