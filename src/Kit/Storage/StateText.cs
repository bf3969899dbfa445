namespace Quarrowfall.Kit.Storage;

/// <summary>A player's state as the text in which servers keep it: <see cref="BinMsg"/>, compressed, in Base64.</summary>
public static class StateText
{
    public static string Write(Table values) => Convert.ToBase64String(Lzf.Compress(BinMsg.Encode(values)));

    /// <summary>Null for anything that isn't a whole state.</summary>
    public static Table? Read(object? text)
    {
        try
        {
            // The server has taken the plus signs for blanks.
            return text is string state ? BinMsg.Decode(Lzf.Decompress(Convert.FromBase64String(state.Replace(' ', '+')))) as Table : null;
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            Log.Warning($"A state from the server is damaged: {error.Message}");
            return null;
        }
    }
}
