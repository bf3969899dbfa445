namespace MatchGame;

/// <summary>How many elements of a kind all generators together may put on the board, and drop in the whole level.</summary>
public sealed class GeneratorLimits(IReadOnlyList<GlobalGeneratorSlotSettings> settings, GameFieldControllerStats onBoard)
{
    private readonly Dictionary<string, int> dropped = [];
    private GlobalGeneratorSlotSettings? current;

    public void StartTurn(int turn) => current = settings.Where(phase => phase.m_turnToApply <= turn).MaxBy(static phase => phase.m_turnToApply);

    public void Count(GeneratorDropElementDescription drop)
    {
        string key = GameFieldControllerStatsKeyGenerator.GenerateKey(drop);
        dropped[key] = dropped.GetValueOrDefault(key) + 1;
    }

    public bool IsReached(GeneratorDropElementDescription drop)
    {
        if (current?.m_DropElements.FirstOrDefault(limit => Concerns(limit, drop)) is not { } limit)
            return false;
        string key = GameFieldControllerStatsKeyGenerator.GenerateKey(drop);
        return IsReached(limit.m_Max, onBoard.GetCountFromStatistic(key)) || IsReached(limit.m_GameMaxDrop, dropped.GetValueOrDefault(key));
    }

    private static bool IsReached(int limit, int count) => limit != GlobalGeneratorSlotSettingsElement.NoLimit && count >= limit;

    /// <summary>Where the board counts by colour or power, the limit names one of them; else it means the whole kind.</summary>
    private static bool Concerns(GlobalGeneratorSlotSettingsElement limit, GeneratorDropElementDescription drop) => limit.m_type == drop.m_ElementType
        && GameFieldControllerStatsKeyGenerator.GenerateKey(drop)
            == GameFieldControllerStatsKeyGenerator.GenerateKey(drop with { m_ElementColor = limit.m_colour, m_ElementSuperType = limit.m_SuperType });
}
