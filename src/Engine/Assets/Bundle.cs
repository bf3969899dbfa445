using System.IO.Compression;

namespace Quarrowfall.Engine.Assets;

/// <summary>A zip file with the same layout as the built-in resources. What was taken from it stays valid after it is closed.</summary>
public sealed class Bundle : IAssetSource, IDisposable
{
    /// <summary>A single file in a bundle may not unpack to more than this.</summary>
    private const long LargestFile = 64 << 20;

    private readonly ZipArchive archive;

    private Bundle(ZipArchive archive)
    {
        this.archive = archive;
        Files = [.. archive.Entries.Where(entry => entry.Name != "").Select(entry => entry.FullName)];
    }

    public IEnumerable<string> Files { get; }

    /// <summary>Opens a bundle; null (and one line in the log) when the file is missing or damaged.</summary>
    public static Bundle? Open(string file)
    {
        try
        {
            return new(ZipFile.OpenRead(file));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {file} can't be read: {error.Message}");
            return null;
        }
    }

    public byte[] Read(string file)
    {
        ZipArchiveEntry entry = archive.GetEntry(file) ?? throw new FileNotFoundException($"The bundle has no {file}.");
        if (entry.Length > LargestFile)
            throw new InvalidDataException($"{file} is too large.");
        using Stream stream = entry.Open();
        byte[] data = new byte[entry.Length];
        stream.ReadExactly(data);
        return data;
    }

    public void Dispose() => archive.Dispose();
}
