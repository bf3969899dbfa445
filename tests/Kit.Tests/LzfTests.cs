/*
 * Sends byte arrays through Lzf.Compress and Lzf.Decompress and checks that they come back equal,
 * that repetitive data shrinks, that a fixed hand-written stream decodes, and that broken or
 * exploding input ends in InvalidDataException.
 */
using System.Text;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Kit.Tests;

public sealed class LzfTests
{
    [Fact]
    public void WhatIsCompressedComesBack()
    {
        Random random = new(7);
        byte[] noise = new byte[10_000];
        random.NextBytes(noise);
        byte[] words = [.. Enumerable.Range(0, 20_000).SelectMany(_ => BitConverter.GetBytes(random.Next(300)))];
        foreach (byte[] content in (byte[][])[[], [1], [1, 1, 1, 1], new byte[1000], noise, [.. noise, .. noise], words])
            Assert.Equal(content, Lzf.Decompress(Lzf.Compress(content)));
        Assert.True(Lzf.Compress(words).Length < words.Length);
        Assert.True(Lzf.Compress(new byte[100_000]).Length < 1500);
    }

    /// <summary>Bytes as another program writes them: four letters, seven repeated from four before, twelve from one before.</summary>
    [Fact]
    public void OthersWriteTheSameForm() =>
        Assert.Equal("abcdabcdabcccccccccccccc", Encoding.ASCII.GetString(Lzf.Decompress([3, 97, 98, 99, 100, 0xA0, 3, 0, 99, 0xE0, 3, 0])));

    [Fact]
    public void DamagedAndHostileContentIsRefused()
    {
        // One literal zero, then 200,000 copies of 7 + 255 + 2 = 264 bytes each: about 600 KB that
        // would unpack to 52.8 million bytes.
        byte[] bomb = [0, 0, .. Enumerable.Repeat<byte[]>([0xE0, 0xFF, 0], 200_000).SelectMany(static part => part)];
        // Before the bomb come a literal cut short, a reference with nothing before it, two
        // without their offset byte, and one reaching two bytes back when one exists.
        foreach (byte[] content in (byte[][])[[5, 1], [0x20, 0], [0, 1, 0x20], [0, 1, 0xE0, 1], [0, 1, 0x20, 1], bomb])
            Assert.Throws<InvalidDataException>(() => Lzf.Decompress(content));
    }
}
