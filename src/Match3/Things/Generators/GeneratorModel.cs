namespace MatchGame;

/// <summary>What a generator drops in each phase of the level.</summary>
public sealed class GeneratorModel(IReadOnlyList<GeneratorSlotSettings> settings)
{
    /// <summary>The phase in force. The earliest holds from the start, whatever its turn.</summary>
    public GeneratorSlotSettings? CurrentSettings { get; private set; } = settings.MinBy(static phase => phase.m_turnToApply);

    public void UpdateSettings(int turn) =>
        CurrentSettings = settings.Where(phase => phase.m_turnToApply <= turn).MaxBy(static phase => phase.m_turnToApply) ?? CurrentSettings;
}
