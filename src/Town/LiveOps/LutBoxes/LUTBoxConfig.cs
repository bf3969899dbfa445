namespace Quarrowfall.Town.LiveOps.LutBoxes;

/// <summary>One of the things that may lie in a box; of two the one with the greater chance comes more often.</summary>
public sealed record LutObjectSetting(Reward Reward, int Chance);

/// <summary>A box that holds one of several things.</summary>
public sealed record LutBox(string Name, IReadOnlyList<LutObjectSetting> Rewards)
{
    /// <param name="chance">From 0 to 1.</param>
    public Reward RandomObject(float chance)
    {
        float drawn = chance * Rewards.Sum(static reward => reward.Chance);
        int sum = 0;
        return (Rewards.FirstOrDefault(reward => drawn <= (sum += reward.Chance)) ?? Rewards[^1]).Reward;
    }
}

/// <summary>The boxes that come after some levels of events.</summary>
public sealed class LUTBoxConfig : BaseGameConfig
{
    public static LUTBoxConfig Instance => Load<LUTBoxConfig>();

    public IReadOnlyList<LutBox> Boxes { get; private set; } = [];

    public LutBox? GetItem(string name) => Boxes.FirstOrDefault(box => box.Name == name);

    protected override string GetName() => "default-lut-boxsettings";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<Box> Boxes);

    private sealed record Box([property: JsonPropertyName("LutBoxName")] string Name, [property: JsonPropertyName("LutObject")] IReadOnlyList<Thing> Things);

    /// <summary>A decoration, or so much of a currency.</summary>
    private sealed record Thing(
        [property: JsonPropertyName("mapObject")] string Decoration,
        [property: JsonPropertyName("_decorationAmount")] int DecorationCount,
        [property: JsonPropertyName("_CurrencyType")] CurrencyType Currency,
        [property: JsonPropertyName("Count")] int Count,
        [property: JsonPropertyName("chance")] int Chance)
    {
        public Reward Reward => Decoration != "" ? new(RewardName.decoration, DecorationCount) { Decoration = Decoration } : Reward.Money(Currency, Count);
    }

    protected override void ParseJsonData(string json)
    {
        LutBox[] boxes = [.. ConfigReader.Read<Form>(json).Boxes.Select(static box => new LutBox(box.Name, [.. box.Things.Select(static thing => new LutObjectSetting(thing.Reward, thing.Chance))]))];
        if (Array.Find(boxes, static box => box.Rewards.All(static reward => reward.Chance <= 0)) is { } empty)
            throw new InvalidDataException($"Nothing ever comes out of the box \"{empty.Name}\".");
        Boxes = boxes;
    }
}
