/*
 * Gives a test its own temporary folder, makes it the device's data folder and removes it on
 * disposal.
 */
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Play;

namespace Quarrowfall.Tests;

/// <summary>An empty data folder for one test.</summary>
public sealed class DataFolder : IDisposable
{
    public DataFolder()
    {
        // Path is initialized before this body runs, so the folder already exists.
        Device.UseDataFolder(Path);
    }

    public string Path { get; } = Directory.CreateTempSubdirectory("quarrowfall").FullName;

    public void Dispose() => TemporaryFolder.Remove(Path);
}
