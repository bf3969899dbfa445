using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Text;

/// <summary>The named looks of the game's texts, in resources/ui/text-styles.xml.</summary>
public sealed class TextStyles : DataAsset
{
    private const string Path = "ui/text-styles";
    private static readonly TextStyle Plain = new();
    private static readonly List<Sprite> None = [];
    private static readonly HashSet<string> Missed = [];

    [Setting] public List<TextStyle> Styles { get; set; } = [];

    /// <summary>What &lt;sprite=0&gt;, &lt;sprite=1&gt; and so on show in a label without pictures of its own.</summary>
    [Setting] public List<Sprite> Pictures { get; set; } = [];

    internal static List<Sprite> AllPictures => Loaded?.Pictures ?? None;

    private static TextStyles? Loaded => Resources.Load<TextStyles>(Path);

    /// <summary>The style of a name; a plain one for no name or an unknown one, which is told once.</summary>
    public static TextStyle Find(string name)
    {
        if (name == "")
            return Plain;
        if (Loaded?.Styles.Find(style => style.Name == name) is { } found)
            return found;
        if (Missed.Add(name))
            Log.Error($"{Path} has no style \"{name}\".");
        return Plain;
    }
}
