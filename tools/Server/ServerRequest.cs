using System.Net;
using System.Text;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Server;

/// <summary>A question of a game.</summary>
public sealed record ServerRequest(string Method, Table Query, byte[] Body)
{
    public Table Form { get; } = Read(Encoding.ASCII.GetString(Body));

    public static Table Read(string form) => new(form.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(static pair => pair.Split('=', 2))
        .Select(static pair => KeyValuePair.Create<object, object?>(WebUtility.UrlDecode(pair[0]), pair.Length > 1 ? WebUtility.UrlDecode(pair[1]) : "")));
}

/// <summary>The server says no, and why.</summary>
public sealed class RefusedException(string message) : Exception(message)
{
    /// <summary>Whoever asks doesn't know the secret of the player for whom he asks.</summary>
    public bool IsStranger { get; init; }

    /// <summary>The server has no state of the player who is asked for; a game may send the first one.</summary>
    public bool IsUnknown { get; init; }
}
