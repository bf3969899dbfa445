using System.Globalization;

namespace Quarrowfall.Player.Reports;

/// <summary>
/// The reports on the player's own disk, a line of JSON for each: for whoever builds reports, and for players who want to know what they say.
/// A full file makes room for the next and stays beside it until that is full too.
/// </summary>
public static class ReportFile
{
    private const string Name = "reports.jsonl", EarlierName = "reports.1.jsonl";
    private const int LargestSize = 512 << 10;

    /// <summary>A line has been reported, for the checks that hold it against what is expected.</summary>
    public static event Action<string>? Reported;

    private static string PathOf(string name) => Path.Combine(Device.DataFolder, name);

    /// <summary>What was reported, the oldest first.</summary>
    public static IEnumerable<string> Lines => new[] { EarlierName, Name }.Select(PathOf).Where(File.Exists).SelectMany(File.ReadLines);

    internal static void Add(string name, Table values)
    {
        string line = JsonHelper.Write(new Table
        {
            ["time"] = GameClock.Current.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
            ["name"] = name,
            ["values"] = values,
        });
        Reported?.Invoke(line);
        try
        {
            FileInfo file = new(PathOf(Name));
            if (file.Exists && file.Length > LargestSize)
                file.MoveTo(PathOf(EarlierName), overwrite: true);
            File.AppendAllText(PathOf(Name), line + "\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The player loses nothing by it, and hears of a full disk when the game is saved.
            Log.Info($"A report is lost: {error.Message}");
        }
    }
}
