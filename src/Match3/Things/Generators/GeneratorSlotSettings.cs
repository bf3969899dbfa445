namespace MatchGame;

/// <summary>A table of drops with their weights, in force from a turn on.</summary>
public sealed class GeneratorSlotSettings(GeneratorStepElementDescription step)
{
    public int m_turnToApply => step.m_Turn;

    public IReadOnlyList<GeneratorSlotSettingsElement> m_DropElements { get; } =
        [.. step.m_DropElements.Select(static drop => new GeneratorSlotSettingsElement(drop))];

    public bool CanGenerate() => m_DropElements.Count > 0;

    /// <summary>Draws the element of a generator's n-th drop in this fall; null when nothing may come.</summary>
    public GeneratorDropElementDescription? GetWeightedRandomObjectType(int currentGeneratorStep, GeneratorLimits limits)
    {
        foreach (GeneratorSlotSettingsElement element in m_DropElements)
            if (element.Drop.ForceOrderId == currentGeneratorStep)
                return element.Drop;

        return Common.DrawByWeight(m_DropElements, element => limits.IsReached(element.Drop) ? 0 : element.Weight(currentGeneratorStep))?.Drop;
    }
}
