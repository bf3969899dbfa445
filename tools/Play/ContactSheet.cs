using System.Runtime.InteropServices;
using MatchGame;
using Quarrowfall.Match3.Demonstration;
using SkiaSharp;

namespace Quarrowfall.Play;

/// <summary>Draws much of one kind small and side by side, so that what is alike, and what is ugly, is seen at once.</summary>
internal static class ContactSheet
{
    /// <summary>The moments of an effect that are shown, and when the next one begins, in seconds.</summary>
    private static readonly float[] Moments = [0.06f, 0.16f, 0.3f, 0.5f, 0.8f, 1.3f];
    private const float Length = 2.6f;

    /// <summary>The boards of levels: sheet FILE LEVEL...</summary>
    public static string? Levels(Session session, string[] words)
    {
        // Beside the panel.
        SKRect board = PartOf(session, new(0.24f, 0, 1, 1));
        string[] levels = words[1..];

        // The letters below the boards are the game's own.
        BoardCommands.Open(session, levels[0]);
        using PictureSheet sheet = new(levels.Length, 6, 330, board.Height / board.Width, 22);
        foreach (string level in levels)
        {
            BoardCommands.Level(session, [level]);
            GameControllerBase.TutorialController.Clear();
            session.Run(1);
            using SKBitmap picture = SKBitmap.Decode(session.Picture());
            sheet.Add(picture, board, level);
        }
        return sheet.Save(words[0]);
    }

    /// <summary>Every effect of the effects scene at some moments: effects FILE, or only those with a word in their names: effects FILE Explosion</summary>
    public static string? Effects(Session session, string[] words)
    {
        const int effectsInRow = 2;

        // Beside the list of buttons, up to where things fly.
        SKRect whole = PartOf(session, new(0.25f, 0.04f, 0.84f, 0.96f));
        DemoRoot scene = session.World.Find<DemoRoot>() ?? throw new PlayException("this isn't the effects scene: start effects");
        string[] names = [.. scene.Names.Where(name => words.Length < 2 || name.Contains(words[1], StringComparison.OrdinalIgnoreCase))];
        using PictureSheet sheet = new(names.Length * Moments.Length, effectsInRow * Moments.Length, 150, whole.Height / whole.Width, 16);
        foreach (string name in names)
        {
            using SKBitmap before = SKBitmap.Decode(session.Picture());
            scene.Show(name);
            float passed = 0;
            List<SKBitmap> pictures = [];
            foreach (float moment in Moments)
            {
                session.Run(moment - passed);
                passed = moment;
                pictures.Add(SKBitmap.Decode(session.Picture()));
            }
            SKRect part = FindChange(before, pictures, whole);
            foreach (SKBitmap picture in pictures)
            {
                sheet.Add(picture, part, picture == pictures[0] ? name : "");
                picture.Dispose();
            }
            session.Run(Length - passed);
        }
        return $"{names.Length} effects, {sheet.Save(words[0])}";
    }

    private static SKRect PartOf(Session session, SKRect fractions) => new(
        fractions.Left * session.Size.Width, fractions.Top * session.Size.Height, fractions.Right * session.Size.Width, fractions.Bottom * session.Size.Height);

    /// <summary>The part in which something happens, in the whole's shape and never tiny.</summary>
    private static SKRect FindChange(SKBitmap before, List<SKBitmap> pictures, SKRect whole)
    {
        const float smallest = 0.4f, margin = 6;
        ReadOnlySpan<int> old = MemoryMarshal.Cast<byte, int>(before.GetPixelSpan());
        int width = before.Width;
        SKRect changed = SKRect.Empty;
        foreach (SKBitmap picture in pictures)
        {
            ReadOnlySpan<int> now = MemoryMarshal.Cast<byte, int>(picture.GetPixelSpan());
            for (int y = (int)whole.Top; y < (int)whole.Bottom; y++)
            {
                ReadOnlySpan<int> oldRow = old.Slice(y * width + (int)whole.Left, (int)whole.Width), row = now.Slice(y * width + (int)whole.Left, (int)whole.Width);
                int first = oldRow.CommonPrefixLength(row);
                if (first == row.Length)
                    continue;
                int last = row.Length - 1;
                while (row[last] == oldRow[last])
                    last--;
                SKRect line = new(whole.Left + first, y, whole.Left + last + 1, y + 1);
                changed = changed.IsEmpty ? line : SKRect.Union(changed, line);
            }
        }
        if (changed.IsEmpty)
            return whole;
        float scale = Math.Clamp(Math.Max((changed.Width + 2 * margin) / whole.Width, (changed.Height + 2 * margin) / whole.Height), smallest, 1);
        SKSize size = new(whole.Width * scale, whole.Height * scale);
        return SKRect.Create(Math.Clamp(changed.MidX - size.Width / 2, whole.Left, whole.Right - size.Width),
            Math.Clamp(changed.MidY - size.Height / 2, whole.Top, whole.Bottom - size.Height), size.Width, size.Height);
    }
}
