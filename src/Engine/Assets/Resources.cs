using System.Text;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Graphics.Pictures;

namespace Quarrowfall.Engine.Assets;

/// <summary>
/// Everything that isn't code, by its path without extension and its kind: <c>Resources.Load&lt;Sprite&gt;("board/chip_red_0")</c>.
/// Upper and lower case count. The same path always gives the same object, and a missing one gives null. Other threads may read too.
/// </summary>
public static class Resources
{
    private static readonly Dictionary<Type, Loader> Loaders = [];
    private static readonly Dictionary<(Type, string), object?> Loaded = [];
    private static readonly List<IAssetSource> Sources = [];

    /// <summary>The sources that have a file, the winning one first.</summary>
    private static readonly Dictionary<string, List<IAssetSource>> Files = new(StringComparer.Ordinal);

    private static readonly Lock Gate = new();

    private static FolderSource? builtIn;

    private sealed record Loader(string[] Extensions, Func<string, byte[], object?> Load);

    static Resources()
    {
        Register(static (_, data) => Encoding.UTF8.GetString(data).TrimStart('\uFEFF'), ".json", ".txt", ".xml", ".csv");
        Register(static (_, data) => data, ".bytes", ".bin", ".ttf", ".otf");
        Register(static (path, data) => TemplateReader.ReadObject(path, data), ".xml");
        Register(TemplateReader.ReadAsset, ".xml");
        Register(SpriteReader.Read, ".svg", ".png", ".jpg");
        Register(static (_, data) => Recording.Load(data), ".wav", ".ogg");
    }

    /// <summary>Paths that were asked for and aren't there, for the checks that may not miss any.</summary>
    public static event Action<Type, string>? Missing;

    /// <summary>Says how files with these extensions become a kind of asset. The reader gets the path without extension and the file's bytes.</summary>
    public static void Register<T>(Func<string, byte[], T?> load, params string[] extensions) where T : class =>
        Loaders[typeof(T)] = new(extensions, load);

    /// <summary>Adds the resources that come with the program, once.</summary>
    public static void AddBuiltIn()
    {
        lock (Gate)
            if (builtIn is null)
                AddSource(builtIn = new FolderSource(FolderSource.FindBuiltIn()));
    }

    /// <summary>Adds a folder or bundle; a later one wins over those before it.</summary>
    public static void AddSource(IAssetSource source)
    {
        lock (Gate)
        {
            Sources.Add(source);
            Index(source);
            Loaded.Clear();
        }
    }

    public static void RemoveSource(IAssetSource source)
    {
        lock (Gate)
        {
            if (!Sources.Remove(source))
                return;
            Files.Clear();
            Sources.ForEach(Index);
            Loaded.Clear();
        }
    }

    private static void Index(IAssetSource source)
    {
        foreach (string file in source.Files)
            if (!Files.TryAdd(file, [source]))
                Files[file].Insert(0, source);
    }

    /// <summary>
    /// Loads a sprite, sound, text (string), bytes (byte[]), template (<see cref="SceneObject"/>, or one of its components) or data asset.
    /// </summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(typeof(T), path);

    public static object? Load(Type type, string path)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        if (typeof(Component).IsAssignableFrom(type))
            return Load(typeof(SceneObject), path) is SceneObject found ? found.Get(type) : null;

        Type kind = KindOf(type);
        object? asset;
        lock (Gate)
        {
            if (Loaded.TryGetValue((kind, path), out object? known) && known is not Entity { IsGone: true })
                return type.IsInstanceOfType(known) ? known : null;
            asset = Read(kind, path);
            Loaded[(kind, path)] = asset;
        }
        if (type.IsInstanceOfType(asset))
            return asset;
        Missing?.Invoke(type, path);
        return null;
    }

    /// <summary>Whether there is a file for such an asset, without reading it.</summary>
    public static bool Has<T>(string path) where T : class
    {
        lock (Gate)
            return Loaders[KindOf(typeof(T))].Extensions.Any(extension => Files.ContainsKey(path + extension));
    }

    /// <summary>The paths below a folder for which there is an asset of a kind, in order.</summary>
    public static IEnumerable<string> List<T>(string folder) where T : class
    {
        string[] extensions = Loaders[KindOf(typeof(T))].Extensions, files;
        lock (Gate)
            files = [.. Files.Keys];
        return files
            .Where(file => file.StartsWith(folder, StringComparison.Ordinal) && extensions.Contains(System.IO.Path.GetExtension(file)))
            .Select(file => file[..^System.IO.Path.GetExtension(file).Length])
            .Distinct().Order(StringComparer.Ordinal);
    }

    /// <summary>Reads an asset out of every source that has it, the winning one first, for those who may have to refuse one.</summary>
    public static IEnumerable<T> LoadVersions<T>(string path) where T : class =>
        Enumerable.Reverse(Sources).Select(source => LoadFrom<T>(source, path)).OfType<T>();

    /// <summary>Reads an asset as it came with the program, whatever a download has put in its place, without keeping it.</summary>
    public static T? LoadBuiltIn<T>(string path) where T : class => builtIn is null ? null : LoadFrom<T>(builtIn, path);

    /// <summary>Reads an asset out of one source only, without keeping it.</summary>
    public static T? LoadFrom<T>(IAssetSource source, string path) where T : class =>
        Loaders.TryGetValue(typeof(T), out Loader? loader)
        && loader.Extensions.Select(extension => path + extension).FirstOrDefault(source.Files.Contains) is { } file
            ? (T?)TryLoad(source, file, data => loader.Load(path, data))
            : null;

    /// <summary>A template takes its place here before its references are read, so that two may refer to each other.</summary>
    internal static void Keep(Type type, string path, object asset) => Loaded[(type, path)] = asset;

    /// <summary>A file that is damaged in a download gives way to the one that it should have replaced.</summary>
    private static object? Read(Type type, string path)
    {
        if (!Loaders.TryGetValue(type, out Loader? loader))
            throw new ArgumentException($"Nothing reads resources of the kind {type.Name}.");
        foreach (string extension in loader.Extensions)
            foreach (IAssetSource source in Files.GetValueOrDefault(path + extension, []))
                if (TryLoad(source, path + extension, data => loader.Load(path, data)) is { } asset)
                    return asset;
        return null;
    }

    /// <summary>A data asset is one object, whichever of its classes somebody asks for.</summary>
    private static Type KindOf(Type type) => typeof(DataAsset).IsAssignableFrom(type) ? typeof(DataAsset) : type;

    private static object? TryLoad(IAssetSource source, string file, Func<byte[], object?> load)
    {
        try
        {
            return load(source.Read(file));
        }
        catch (Exception error)
        {
            Log.Error($"{file} can't be read: {error.Message}");
            return null;
        }
    }
}
