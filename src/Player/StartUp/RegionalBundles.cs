namespace Game;

/// <summary>Newer resources that were downloaded: each bundle has the layout of the built-in ones and wins over them.</summary>
internal sealed class RegionalBundles
{
    public static readonly string[] Names = ["sarvikiap", "sarvikres", "sarvikcfg", "sarvikprefabs", "matchlevels"];

    /// <summary>Resources outlive a run, where one program starts the game more than once.</summary>
    private static readonly List<Bundle> Opened = [];

    public string Folder { get; } = Path.Combine(Device.DataFolder, "bundles");

    public bool AreThere => Files.Length > 0;

    private string[] Files => [.. Names.Select(name => Path.Combine(Folder, name)).Where(File.Exists)];

    public static bool IsKnown(string name) => Names.Contains(name);

    public void Open()
    {
        string[] files = Files;
        if (files.Length + Opened.Count == 0)
            return;
        foreach (Bundle old in Opened)
        {
            Resources.RemoveSource(old);
            old.Dispose();
        }
        Opened.Clear();
        foreach (string file in files)
            if (Bundle.Open(file) is { } bundle)
            {
                Resources.AddSource(bundle);
                Opened.Add(bundle);
            }

        // The title has read the tables without them.
        Localization.Reload();
    }
}
