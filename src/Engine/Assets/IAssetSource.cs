namespace Quarrowfall.Engine.Assets;

/// <summary>Where files of resources come from: the built-in folder, or a bundle with the same layout.</summary>
public interface IAssetSource
{
    /// <summary>Names of all files, relative and with "/" between folders.</summary>
    IEnumerable<string> Files { get; }

    byte[] Read(string file);
}
