using System.Buffers;

namespace Quarrowfall.Kit.Storage;

/// <summary>Names that become file names. Some are typed or downloaded, and none may lead out of its folder.</summary>
public static class PlainName
{
    private static readonly SearchValues<char> Forbidden = SearchValues.Create("/\\:*?\"<>|\0");

    public static bool Is(string name) => name.Length > 0 && name[0] != '.' && name.AsSpan().IndexOfAny(Forbidden) < 0;

    public static string Check(string name) => Is(name) ? name : throw new ArgumentException($"\"{name}\" is no plain file name.");
}
