namespace Quarrowfall.Kit.Numbers;

/// <summary>Numbers that players can read at a glance.</summary>
public static class Rounding
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>A build time in whole minutes, five minutes, hours or, if wanted, days, whichever fits its length.</summary>
    public static int RoundTime(int seconds, bool byDays)
    {
        int unit = seconds switch
        {
            < Minute => 1,
            <= 5 * Minute => Minute,
            < Hour => 5 * Minute,
            >= Day when byDays => Day,
            _ => Hour,
        };
        return unit * (int)MathF.Round(seconds / (float)unit);
    }

    /// <summary>Remainders up to 2 go down, the others up.</summary>
    public static int RoundTo5Or0(int number)
    {
        int rest = number % 5;
        return number - rest + (rest < 3 ? 0 : 5);
    }
}
