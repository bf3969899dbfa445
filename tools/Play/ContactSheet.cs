using MatchGame;
using SkiaSharp;

namespace Quarrowfall.Play;

/// <summary>Draws the boards of many levels small and side by side, so that two alike are seen at once.</summary>
internal static class ContactSheet
{
    private const int Columns = 6, Width = 330, NameHeight = 22;

    /// <summary>The part of the screen with the board, beside the panel.</summary>
    private static readonly SKRect Board = new(0.24f, 0, 1, 1);

    public static string? Draw(Session session, string[] words)
    {
        string[] levels = words[1..];
        int height = (int)(Width * Board.Height * session.Size.Height / (Board.Width * session.Size.Width));
        int rows = (levels.Length + Columns - 1) / Columns;
        using SKBitmap sheet = new(Width * Math.Min(Columns, levels.Length), rows * (height + NameHeight));
        using SKCanvas canvas = new(sheet);
        canvas.Clear(SKColors.DarkSlateBlue);
        using SKFont font = new(SKTypeface.Default, NameHeight * 0.7f);
        using SKPaint paint = new() { Color = SKColors.White, IsAntialias = true };
        for (int i = 0; i < levels.Length; i++)
        {
            BoardCommands.Level(session, [levels[i]]);
            GameControllerBase.TutorialController.Clear();
            session.Run(1);
            using SKBitmap screen = SKBitmap.Decode(session.Picture());
            SKRect part = new(Board.Left * screen.Width, 0, screen.Width, screen.Height);
            SKRect place = SKRect.Create(i % Columns * Width, i / Columns * (height + NameHeight), Width, height);
            using SKImage image = SKImage.FromBitmap(screen);
            canvas.DrawImage(image, part, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(levels[i], place.Left + 6, place.Bottom + NameHeight * 0.75f, SKTextAlign.Left, font, paint);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(words[0]))!);
        using FileStream file = File.Create(words[0]);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
        return $"see {Path.GetFullPath(words[0])}";
    }
}
