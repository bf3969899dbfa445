namespace Quarrowfall.Town.Land.Gardens;

/// <summary>What a building can make at one of its levels.</summary>
public sealed class DailyPrize
{
    public int BuildingLevel { get; set; } = 1;
    public CurrencyType PrizeType { get; set; }
    public int PrizeCount { get; set; }
}
