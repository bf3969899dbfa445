namespace MatchGame;

/// <summary>One entry of a table of drops.</summary>
public sealed class GeneratorSlotSettingsElement(GeneratorDropElementDescription drop)
{
    private int _currentPeriodValue;

    public GeneratorDropElementDescription Drop => drop;

    private bool HasPeriod => drop.MinDropSteps != 0 || drop.MaxDropSteps != 0;

    /// <summary>Draws anew at which drops of the coming fall the element may come.</summary>
    public void InitPeriod()
    {
        if (HasPeriod)
            _currentPeriodValue = Rand.Logic.Next(drop.MinDropSteps, drop.MaxDropSteps + 1);
    }

    public int Weight(int currentGeneratorStep) =>
        !HasPeriod || _currentPeriodValue != 0 && currentGeneratorStep % _currentPeriodValue == 0 ? drop.m_Weight : 0;
}
