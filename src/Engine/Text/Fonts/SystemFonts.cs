using SkiaSharp;

namespace Quarrowfall.Engine.Text.Fonts;

/// <summary>
/// The machine's own fonts, for characters that the built-in one lacks: Chinese, emoji, signs. The folders are looked through
/// by hand, because Skia's Linux library that runs everywhere knows no system fonts.
/// </summary>
internal static class SystemFonts
{
    /// <summary>Parts of the names of fonts to look into first: plain Chinese faces, then emoji, then those with many signs.</summary>
    private static readonly string[] Preferred =
    [
        "NotoSansSC", "NotoSansCJK", "SourceHanSans", "msyh", "PingFang", "Hiragino Sans GB", "STHeiti", "wqy", "DroidSansFallback",
        "NotoColorEmoji", "seguiemj", "Apple Color Emoji", "seguisym", "DejaVuSans",
    ];

    private static readonly string[] BoldMarks = ["bold", "msyhbd"];

    private static readonly Dictionary<(int Codepoint, bool IsBold), FontFace?> Found = [];
    private static readonly Dictionary<(string File, bool IsBold), FontFace?> Opened = [];
    private static string[]? files;

    /// <summary>A font that has the character; null when the machine has none.</summary>
    public static FontFace? Find(int codepoint, bool isBold)
    {
        if (Found.TryGetValue((codepoint, isBold), out FontFace? known))
            return known;
        files ??= ListFiles();
        FontFace? face = null;
        foreach (string file in files.OrderBy(file => Rank(file, isBold)))
            if ((face = Open(file, isBold)) != null && face.Has(codepoint))
                break;
            else
                face = null;
        return Found[(codepoint, isBold)] = face;
    }

    private static int Rank(string file, bool isBold)
    {
        string name = Path.GetFileName(file);
        int place = Array.FindIndex(Preferred, part => name.Contains(part, StringComparison.OrdinalIgnoreCase));
        return (place < 0 ? Preferred.Length : place) * 2 + (IsBold(name) == isBold ? 0 : 1);
    }

    private static bool IsBold(string name) => BoldMarks.Any(mark => name.Contains(mark, StringComparison.OrdinalIgnoreCase));

    private static FontFace? Open(string file, bool isBold)
    {
        if (Opened.TryGetValue((file, isBold), out FontFace? known))
            return known;
        FontFace? face = null;
        if (SKData.Create(file) is { } data)
            face = FontFace.Open(data, ChooseFace(data), thicken: isBold && !IsBold(Path.GetFileName(file)));
        return Opened[(file, isBold)] = face;
    }

    /// <summary>A collection holds a face for each country; ours is the one for mainland China.</summary>
    private static int ChooseFace(SKData data)
    {
        for (int i = 0; i < 10; i++)
        {
            using SKTypeface? face = SKTypeface.FromData(data, i);
            if (face is null)
                break;
            if (face.FamilyName.EndsWith(" SC", StringComparison.Ordinal))
                return i;
        }
        return 0;
    }

    private static string[] ListFiles()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = OperatingSystem.IsWindows()
            ? [Environment.GetFolderPath(Environment.SpecialFolder.Fonts), Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Microsoft", "Windows", "Fonts")]
            : OperatingSystem.IsMacOS() ? ["/System/Library/Fonts", "/Library/Fonts", Path.Combine(home, "Library", "Fonts")]
            : ["/usr/share/fonts", "/usr/local/share/fonts", "/system/fonts", Path.Combine(home, ".local", "share", "fonts"), Path.Combine(home, ".fonts")];
        EnumerationOptions options = new() { RecurseSubdirectories = true, IgnoreInaccessible = true };
        return
        [
            .. folders.Where(Directory.Exists)
                .SelectMany(folder => Directory.EnumerateFiles(folder, "*", options))
                .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".ttc" or ".otf")
                .Order(StringComparer.Ordinal),
        ];
    }
}
