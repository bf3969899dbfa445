using System.Text.Json.Serialization;

namespace Quarrowfall.Player.Store;

/// <summary>A pack of magic dust for coins.</summary>
public sealed record DustPack(
    [property: JsonPropertyName("title")] string Title,
    [property: JsonPropertyName("amount")] int Amount,
    [property: JsonPropertyName("cost")] int Cost,
    [property: JsonPropertyName("spriteName")] string SpriteName);

/// <summary>The packs of magic dust, the smallest first, and what any other amount costs.</summary>
public sealed class GameCurrencyConfig : BaseGameConfig
{
    /// <summary>Less than a pack gives so much less dust for a coin.</summary>
    private const float SmallAmountRate = 0.8f;

    public static GameCurrencyConfig Instance => Load<GameCurrencyConfig>();

    public IReadOnlyList<DustPack> Packs { get; private set; } = [];

    /// <summary>The price in coins, at the rate of the next smaller pack. A little less than a pack doesn't cost more than the pack.</summary>
    public int GetPriceForDust(int dustCount)
    {
        DustPack? pack = Packs.LastOrDefault(pack => pack.Amount <= dustCount);
        float dustForACoin = pack is null ? Packs[0].Amount * SmallAmountRate / Packs[0].Cost
            : pack == Packs[^1] && dustCount > pack.Amount ? pack.Amount / pack.Cost
            : (float)pack.Amount / pack.Cost;
        int price = (int)MathF.Ceiling(dustCount / dustForACoin);
        return Packs.FirstOrDefault(pack => pack.Amount > dustCount) is { } larger ? Math.Min(price, larger.Cost) : price;
    }

    protected override string GetName() => "default-gamecurrency";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<DustPack> Packs);

    protected override void ParseJsonData(string json)
    {
        IReadOnlyList<DustPack> packs = ConfigReader.Read<Form>(json).Packs;
        if (packs.Count == 0 || packs.Any(static pack => pack.Amount <= 0 || pack.Cost <= 0))
            throw new InvalidDataException("There are no packs of dust, or packs without an amount or a price.");
        Packs = [.. packs.OrderBy(static pack => pack.Amount)];
    }
}
