using System.Text.Json;

namespace MatchGame;

/// <summary>
/// All that it takes to play a level again: the start of the board's random stream, the chosen boosters and what the player did.
/// The member names are those of the file.
/// </summary>
/// <param name="checksum">Of the level file, because the same moves on another board mean nothing.</param>
public sealed record Replay(int seed, string checksum, string level)
{
    private const int BoosterCount = 3;

    public List<TurnInfo> turns { get; init; } = [];

    /// <summary>The three starting boosters; false for those that weren't chosen.</summary>
    public bool[] startBonuses { get; set; } = new bool[BoosterCount];

    public string ToText() => JsonSerializer.Serialize(this);

    /// <summary>Null for a text that is no replay.</summary>
    public static Replay? Read(string text)
    {
        try
        {
            Replay? replay = JsonSerializer.Deserialize<Replay>(text);
            if (replay is { startBonuses: not { Length: BoosterCount } })
                replay.startBonuses = new bool[BoosterCount];
            return replay is { turns: not null, level: not null } ? replay : null;
        }
        catch (JsonException error)
        {
            Log.Error($"The replay can't be read: {error.Message}");
            return null;
        }
    }
}

/// <summary>One thing that the player did. What a kind doesn't need stays 0.</summary>
public sealed record TurnInfo
{
    public enum TurnType
    {
        None,
        Swap,
        DoubleClick,
        BombActiviate,
        AddTurns,
        AddAdditionalBonus,
        Exchange,
    }

    public TurnType type { get; init; }
    public int row1 { get; init; }
    public int column1 { get; init; }
    public int row2 { get; init; }
    public int column2 { get; init; }
    public int turns { get; init; }
    public bool bonus1 { get; init; }
    public bool bonus2 { get; init; }

    public static TurnInfo At(TurnType type, CellView cell, CellView? second = null) => new()
    {
        type = type,
        row1 = cell.CellModel.m_row,
        column1 = cell.CellModel.m_column,
        row2 = second == null ? 0 : second.CellModel.m_row,
        column2 = second == null ? 0 : second.CellModel.m_column,
    };
}
