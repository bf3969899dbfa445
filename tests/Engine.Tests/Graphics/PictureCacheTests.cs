/*
 * Paints a small picture into the cache, then flips each bit of the one file this leaves, in turn,
 * and expects the same bytes again from LoadOrPaint.
 */
using System.Text;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Tests.Graphics;

public class PictureCacheTests
{
    /// <summary>A single wrong bit would else be seen at every start from then on.</summary>
    [Fact]
    public void ADamagedPictureIsPaintedAnew()
    {
        using HeadlessHost host = new();
        SvgPicture picture = SvgPicture.Read(Encoding.UTF8.GetBytes("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'><circle cx='4' cy='4' r='3' fill='#f80'/></svg>"));
        byte[] painted = PictureCache.LoadOrPaint(picture, 8, 8).Bytes;
        string file = Assert.Single(Directory.GetFiles(Path.Combine(Device.CacheFolder, "pictures")));
        byte[] whole = File.ReadAllBytes(file);
        // Each round starts from the whole file, so only one bit is ever wrong. Bit 19, for
        // example, is in byte 2 with the mask 1 << 3 = 8.
        for (int bit = 0; bit < whole.Length * 8; bit++)
        {
            byte[] damaged = [.. whole];
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(file, damaged);
            Assert.True(painted.AsSpan().SequenceEqual(PictureCache.LoadOrPaint(picture, 8, 8).Bytes), $"bit {bit}");
        }
    }
}
