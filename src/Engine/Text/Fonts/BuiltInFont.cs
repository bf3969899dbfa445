using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Quarrowfall.Engine.Text.Fonts;

/// <summary>
/// Inter in its weights. The package that carries it keeps the files in an assembly's resource: the length of an index,
/// its version and count, a path, offset and size for each file, and right behind the index the files.
/// </summary>
internal static class BuiltInFont
{
    private static readonly (int Weight, string File)[] Files =
        [(400, "Inter-Regular.ttf"), (500, "Inter-Medium.ttf"), (600, "Inter-SemiBold.ttf"), (700, "Inter-Bold.ttf")];

    private static readonly Dictionary<int, FontFace> ByWeight = [];
    private static Dictionary<string, byte[]>? contents;

    /// <summary>The font whose weight is nearest.</summary>
    public static FontFace Get(int weight) => ByWeight.TryGetValue(weight, out FontFace? known) ? known : Open(weight);

    private static FontFace Open(int weight)
    {
        (int nearest, string file) = Files.MinBy(known => Math.Abs(known.Weight - weight));
        if (!ByWeight.TryGetValue(nearest, out FontFace? face))
            ByWeight[nearest] = face = FontFace.Open(SKData.CreateCopy((contents ??= ReadPackage())[file]))!;
        return ByWeight[weight] = face;
    }

    private static Dictionary<string, byte[]> ReadPackage()
    {
        using Stream stream = Assembly.GetExecutingAssembly().GetManifestResourceStream("Inter.dll")!;
        using PEReader assembly = new(stream);
        MetadataReader metadata = assembly.GetMetadataReader();
        ManifestResource resource = metadata.ManifestResources.Select(metadata.GetManifestResource)
            .First(found => metadata.StringComparer.Equals(found.Name, "!AvaloniaResources"));
        int start = assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress + (int)resource.Offset;
        BlobReader reader = assembly.GetSectionData(start).GetReader();
        byte[] data = reader.ReadBytes(reader.ReadInt32());

        using BinaryReader index = new(new MemoryStream(data));
        int filesStart = index.ReadInt32() + sizeof(int);
        index.ReadInt32();
        Dictionary<string, byte[]> files = [];
        for (int count = index.ReadInt32(); count > 0; count--)
        {
            string name = Path.GetFileName(index.ReadString());
            int offset = filesStart + index.ReadInt32(), size = index.ReadInt32();
            files[name] = data[offset..(offset + size)];
        }
        return files;
    }
}
