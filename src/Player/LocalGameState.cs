using System.Text.Json;

namespace Game;

/// <summary>A short record beside the store: who plays here. It outlives a store that was lost.</summary>
public sealed record LocalGameState(string Name, Table ConnectedServices)
{
    private const string Key = "GameState";

    public static LocalGameState Load()
    {
        try
        {
            if (Preferences.GetText(Key) is { Length: > 0 } json && JsonHelper.Parse(json) is Table record)
                return new(record.Text("name"), record.Inner("services") ?? []);
        }
        catch (JsonException error)
        {
            Log.Warning($"The record of who plays here is damaged: {error.Message}");
        }
        return new("", []);
    }

    /// <summary>Who plays, as the record and the server have it; all texts.</summary>
    public static Table Describe(GameState state) => new()
    {
        ["id"] = state.GameId,
        ["name"] = state.Name,
        ["level"] = $"{state.Level}",
        ["helpgiven"] = $"{state.HelpGiven}",
        ["helpreceived"] = $"{state.HelpReceived}",
        ["language"] = Localization.Language[..2].ToLowerInvariant(),
    };

    internal static void Save(GameState state) =>
        Preferences.Set(Key, JsonHelper.Write(new Table(Describe(state)) { ["services"] = state.ConnectedServices }));

    internal static void Clear() => Preferences.Delete(Key);
}
