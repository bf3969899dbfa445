namespace MatchGame;

/// <summary>
/// What stands on the board, what was destroyed and what was turned into what, counted by key. The generators keep their limits by it,
/// and the level's analytics send it all.
/// </summary>
public sealed class GameFieldControllerStats
{
    private readonly Dictionary<string, int> _commonStats = [];
    private readonly Dictionary<string, int> _onFieldElementsStats = [];
    private readonly Dictionary<string, int> _destroyElementsStats = [];
    private readonly Dictionary<string, Dictionary<string, int>> _convertElementsStats = [];

    /// <summary>Copies of all tables under the names that the analytics use.</summary>
    public Dictionary<string, object> AllStats => new()
    {
        ["Destroy"] = new Dictionary<string, int>(_destroyElementsStats),
        ["OnField"] = new Dictionary<string, int>(_onFieldElementsStats),
        ["Convert"] = new Dictionary<string, Dictionary<string, int>>(_convertElementsStats),
        ["Common"] = new Dictionary<string, int>(_commonStats),
    };

    public void AddFieldElementStats(string key) => Add(_onFieldElementsStats, key);

    /// <summary>One fewer on the board.</summary>
    public void DeleteFromFieldStatistic(string key)
    {
        if (!_onFieldElementsStats.TryGetValue(key, out int count))
            throw new InvalidOperationException($"{key} - Key not found! NOTE: Before deleting, add something using this key.");
        _onFieldElementsStats[key] = count - 1;
    }

    /// <summary>Counts only once play has begun.</summary>
    public void AddDestroyElementStats(string key)
    {
        if (GameControllerBase.Instance.State != GameController.GameState.Inited)
            Add(_destroyElementsStats, key);
    }

    /// <summary>One fewer on the board, one more destroyed.</summary>
    public void MoveToDestroyed(string key)
    {
        DeleteFromFieldStatistic(key);
        AddDestroyElementStats(key);
    }

    public void AddConvertElementStats(string key, string subKey)
    {
        if (!_convertElementsStats.TryGetValue(key, out Dictionary<string, int>? converted))
            _convertElementsStats[key] = converted = [];
        Add(converted, subKey);
    }

    public void AddCommonStats(string key, int value) => Add(_commonStats, key, value);

    /// <summary>How many stand on the board.</summary>
    public int GetCountFromStatistic(string key) => _onFieldElementsStats.GetValueOrDefault(key);

    public void ClearStatDestroy() => _destroyElementsStats.Clear();

    public void ClearAllStat()
    {
        _commonStats.Clear();
        _onFieldElementsStats.Clear();
        _destroyElementsStats.Clear();
        _convertElementsStats.Clear();
    }

    private static void Add(Dictionary<string, int> table, string key, int value = 1) => table[key] = table.GetValueOrDefault(key) + value;
}
