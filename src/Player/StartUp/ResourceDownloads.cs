using System.Globalization;
using System.Security.Cryptography;

namespace Game;

/// <summary>
/// Brings the bundles up to date with the operator's list. Each file comes beside its place, is compared with what the list says of it,
/// and only then takes the old one's place. Nothing of it is ever run.
/// </summary>
internal sealed class ResourceDownloads(string host, string folder)
{
    /// <summary>Players who have only begun have all that they need.</summary>
    public const int FirstLevel = 13;

    /// <summary>The program's own version of its resources.</summary>
    private const int CurVersion = 0;

    private const int LargestFile = 64 << 20;

    /// <summary>Seconds for the list, and for all files together: whoever has a slow line plays with what is there, and gets the rest at the next start.</summary>
    private const float ListWait = 5, LongestWait = 30;

    private readonly string url = $"{host.TrimEnd('/')}/ResHotfix/{Device.Platform}/";

    /// <summary>Keeps old copies on the way from answering.</summary>
    private readonly string stamp = $"?v={World.Current.Clock.UtcNow.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture)}";

    public async Task Run()
    {
        HttpCall answer = await Http.Get($"{url}filelist.txt{stamp}", ListWait);
        if (answer.Error != "")
            throw new IOException($"there is no list of newer resources: {answer.Error}");
        BundleInfo[] listed = [.. BundleInfo.Read(answer.Text)];
        Directory.CreateDirectory(folder);

        // What is no longer listed was withdrawn. It would win over the resources of every later version of the game.
        foreach (string name in RegionalBundles.Names.Except(listed.Select(static file => file.FileName)))
        {
            File.Delete(Path.Combine(folder, name));
            File.Delete(Path.Combine(folder, $"{name}.new"));
        }
        await Task.WhenAny(Task.WhenAll(listed.Where(IsWanted).Select(Load)), Task.Delay(TimeSpan.FromSeconds(LongestWait)));
    }

    /// <summary>What was made for one version of the program is fetched every time.</summary>
    private bool IsWanted(BundleInfo file) =>
        RegionalBundles.IsKnown(file.FileName) && (file.MinVersion > CurVersion || !IsThere(file, PlaceOf(file)) && !TakeFinished(file));

    /// <summary>It came after the game had opened the old one, whose place it couldn't take on every system.</summary>
    private bool TakeFinished(BundleInfo file)
    {
        if (!IsThere(file, NewPlaceOf(file)))
            return false;
        File.Move(NewPlaceOf(file), PlaceOf(file), overwrite: true);
        return true;
    }

    private async Task Load(BundleInfo file)
    {
        string unfinished = NewPlaceOf(file);
        HttpCall answer = await Http.GetLarge($"{url}{(file.MinVersion > CurVersion ? $"{file.SpecVersion}/" : "")}{file.FileName}{stamp}", LargestFile);
        try
        {
            if (answer.Error != "")
                throw new IOException(answer.Error);
            await File.WriteAllBytesAsync(unfinished, answer.Body);
            if (!IsThere(file, unfinished))
                throw new IOException("it isn't what the list says");
            File.Move(unfinished, PlaceOf(file), overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file.FileName} stays as it was: {error.Message}");
            if (!IsThere(file, unfinished))
                File.Delete(unfinished);
        }
    }

    private string PlaceOf(BundleInfo file) => Path.Combine(folder, file.FileName);

    private string NewPlaceOf(BundleInfo file) => PlaceOf(file) + ".new";

    private static bool IsThere(BundleInfo file, string path) => File.Exists(path) && Md5File(path) == file.Md5;

    private static string Md5File(string path)
    {
        using FileStream file = File.OpenRead(path);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    /// <summary>An entry of the list.</summary>
    /// <param name="MinVersion">Above the program's own, the file lies in the folder of its version.</param>
    private sealed record BundleInfo(string FileName, string Md5, int MinVersion, int SpecVersion)
    {
        /// <summary>Throws when the text is no list: taken for an empty one, an error's page would withdraw everything.</summary>
        public static IEnumerable<BundleInfo> Read(string list) => (JsonHelper.Parse(list) as List<object?> ?? throw new InvalidDataException("the list of newer resources isn't one")).OfType<Table>()
            .Select(static entry => new BundleInfo(entry.Text("fileName").Trim(), entry.Text("md5").Trim(), entry.Int("minVersion", -1), entry.Int("specVersion", -1)))
            .DistinctBy(static entry => entry.FileName);
    }
}
