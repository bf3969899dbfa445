/*
 * Serves a test's texts as resource files, from construction until disposal.
 */
using System.Text;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Tests;

/// <summary>Resource files that one test writes down itself.</summary>
public sealed class MemoryAssets : IAssetSource, IDisposable
{
    private readonly Dictionary<string, string> files;

    public MemoryAssets(Dictionary<string, string> files)
    {
        this.files = files;
        // Comes after the field is set, so the source can answer as soon as it is registered.
        Resources.AddSource(this);
    }

    public IEnumerable<string> Files => files.Keys;

    public byte[] Read(string file) => Encoding.UTF8.GetBytes(files[file]);

    public void Dispose() => Resources.RemoveSource(this);
}
