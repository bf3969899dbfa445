using Quarrowfall.Player.Rewards;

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
    private const int Coins = 1;

    public static LUTBoxConfig Instance => Load<LUTBoxConfig>();

    public IReadOnlyList<LutBox> Boxes { get; private set; } = [];

    public LutBox? GetItem(string name) => Boxes.FirstOrDefault(box => box.Name == name);

    protected override string GetName() => "default-lut-boxsettings";

    protected override void ParseJsonData(Table json)
    {
        LutBox[] boxes = [.. json.List("data").Cast<Table>().Select(static box => new LutBox(box.Text("LutBoxName"), [.. box.List("LutObject").Cast<Table>().Select(Read)]))];
        if (Array.Find(boxes, static box => box.Rewards.All(static reward => reward.Chance <= 0)) is { } empty)
            throw new InvalidDataException($"Nothing ever comes out of the box \"{empty.Name}\".");
        Boxes = boxes;
    }

    private static LutObjectSetting Read(Table json) => new(json.Text("mapObject") is { Length: > 0 } decoration
        ? new(RewardName.decoration, json.Int("_decorationAmount")) { Decoration = decoration }
        : new(json.Int("_CurrencyType") == Coins ? RewardName.coin : RewardName.dust, json.Int("Count")), json.Int("chance"));
}
