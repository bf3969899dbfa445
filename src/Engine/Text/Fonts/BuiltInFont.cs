using Quarrowfall.Engine.Assets;
using SkiaSharp;

namespace Quarrowfall.Engine.Text.Fonts;

/// <summary>The fonts in resources/fonts, so that all of the game's texts show on a machine without any: one for most letters, one for Chinese.</summary>
internal static class BuiltInFont
{
    private static readonly (int Weight, string File)[] Latin =
        [(400, "Inter-Regular"), (500, "Inter-Medium"), (600, "Inter-SemiBold"), (700, "Inter-Bold")];

    private static readonly (int Weight, string File)[] Han = [(400, "NotoSansSC-Regular"), (700, "NotoSansSC-Bold")];

    private static readonly Dictionary<string, FontFace> Opened = [];

    /// <summary>The font whose weight is nearest.</summary>
    public static FontFace Get(int weight) => Nearest(Latin, weight);

    public static FontFace GetChinese(int weight) => Nearest(Han, weight);

    private static FontFace Nearest((int Weight, string File)[] files, int weight)
    {
        string file = files[0].File;
        int distance = int.MaxValue;
        foreach ((int known, string name) in files)
            if (Math.Abs(known - weight) < distance)
                (distance, file) = (Math.Abs(known - weight), name);
        return Opened.TryGetValue(file, out FontFace? face) ? face : Opened[file] = Open($"fonts/{file}");
    }

    private static FontFace Open(string path) =>
        Resources.Load<byte[]>(path) is { } file && FontFace.Open(SKData.CreateCopy(file)) is { } face ? face : throw new FileNotFoundException($"The font {path} is missing.");
}
