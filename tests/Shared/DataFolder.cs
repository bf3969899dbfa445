using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Tests;

/// <summary>An empty data folder for one test.</summary>
public sealed class DataFolder : IDisposable
{
    public DataFolder()
    {
        Device.UseDataFolder(Path);
    }

    public string Path { get; } = Directory.CreateTempSubdirectory("quarrowfall").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
