namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>Makes sprites of the resources' picture files.</summary>
internal static class SpriteReader
{
    public static Sprite Read(string path, byte[] file)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        if (!file.AsSpan().TrimStart(" \t\r\n\uFEFF"u8).StartsWith("<"u8))
        {
            Texture texture = Texture.Decode(file) ?? throw new FormatException("it is no picture");
            return new() { Name = name, Path = path, Size = texture.Size, Texture = texture };
        }
        SvgPicture svg = SvgPicture.Read(file);
        return new()
        {
            Name = name,
            Path = path,
            Size = svg.Size,
            Pivot = new(-svg.Origin.X / svg.Size.X, 1 + svg.Origin.Y / svg.Size.Y),
            Svg = svg,
        };
    }
}
