namespace Quarrowfall.Kit.Storage;

/// <summary>
/// LZF, the light compression in which states travel. A byte below 32 begins that many bytes and one more as they stand; any other repeats
/// bytes that came before: three bits of length, then thirteen of distance, with a byte of more length between them when the three are all set.
/// </summary>
public static class Lzf
{
    private const int LongestRun = 32, LongestRepeat = 264, FarthestRepeat = 1 << 13, HashBits = 14;

    /// <summary>No state comes near it; a short message can unfold into more than the memory holds.</summary>
    private const int LongestContent = 4 << 20;

    public static byte[] Compress(ReadOnlySpan<byte> plain)
    {
        List<byte> packed = new(plain.Length / 2);

        // Where the three bytes of a hash were last seen, counted from 1.
        int[] seen = new int[1 << HashBits];
        int done = 0;
        for (int at = 0; at + 2 < plain.Length;)
        {
            uint next = (uint)(plain[at] << 16 | plain[at + 1] << 8 | plain[at + 2]);
            ref int last = ref seen[next * 2654435761 >> (32 - HashBits)];
            int from = last - 1, distance = at - last;
            last = at + 1;
            int length = from < 0 || distance >= FarthestRepeat ? 0 : plain[from..].CommonPrefixLength(plain[at..Math.Min(at + LongestRepeat, plain.Length)]);
            if (length < 3)
            {
                at++;
                continue;
            }
            WriteRuns(packed, plain[done..at]);
            packed.Add((byte)(Math.Min(length - 2, 7) << 5 | distance >> 8));
            if (length - 2 >= 7)
                packed.Add((byte)(length - 9));
            packed.Add((byte)distance);
            at += length;
            done = at;
        }
        WriteRuns(packed, plain[done..]);
        return [.. packed];
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> for anything that isn't a whole compressed content.</summary>
    public static byte[] Decompress(ReadOnlySpan<byte> packed)
    {
        List<byte> plain = new(packed.Length * 2);
        for (int at = 0; at < packed.Length;)
        {
            int code = packed[at++];
            if (code < LongestRun)
            {
                if (at + code >= packed.Length)
                    throw new InvalidDataException("A compressed content is cut off.");
                plain.AddRange(packed.Slice(at, code + 1));
                at += code + 1;
                continue;
            }
            int length = (code >> 5) + 2;
            if (length == 9)
                length += Next(packed, ref at);
            int from = plain.Count - 1 - ((code & 31) << 8 | Next(packed, ref at));
            if (from < 0 || plain.Count + length > LongestContent)
                throw new InvalidDataException("A compressed content is damaged.");
            for (; length > 0; length--)
                plain.Add(plain[from++]);
        }
        return [.. plain];
    }

    private static void WriteRuns(List<byte> packed, ReadOnlySpan<byte> run)
    {
        for (; run.Length > 0; run = run[Math.Min(run.Length, LongestRun)..])
        {
            ReadOnlySpan<byte> part = run[..Math.Min(run.Length, LongestRun)];
            packed.Add((byte)(part.Length - 1));
            packed.AddRange(part);
        }
    }

    private static byte Next(ReadOnlySpan<byte> packed, ref int at) =>
        at < packed.Length ? packed[at++] : throw new InvalidDataException("A compressed content is cut off.");
}
