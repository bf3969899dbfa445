namespace Quarrowfall.Engine.Assets;

public sealed class FolderSource : IAssetSource
{
    private readonly string root;

    public FolderSource(string root)
    {
        this.root = System.IO.Path.GetFullPath(root);
        Files = Directory.Exists(root)
            ? [.. Directory.EnumerateFiles(this.root, "*", SearchOption.AllDirectories).Where(IsResource).Select(file => System.IO.Path.GetRelativePath(this.root, file).Replace('\\', '/'))]
            : [];
    }

    public IEnumerable<string> Files { get; }

    public byte[] Read(string file) => File.ReadAllBytes(System.IO.Path.Combine(root, file));

    /// <summary>The "resources" folder beside the program, or in a folder above it while the game is being developed.</summary>
    public static string FindBuiltIn()
    {
        for (DirectoryInfo? at = new(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            string folder = System.IO.Path.Combine(at.FullName, "resources");
            if (Directory.Exists(folder))
                return folder;
        }
        throw new DirectoryNotFoundException($"There is no folder \"resources\" at or above {AppContext.BaseDirectory}.");
    }

    /// <summary>On sticks and in shared folders a Mac puts a "._bench.xml" beside each "bench.xml".</summary>
    private static bool IsResource(string file) => !System.IO.Path.GetFileName(file.AsSpan()).StartsWith('.');
}
