namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>What the player gets on each day of the daily bonus. After the last day it begins anew.</summary>
public sealed class DailyBonusConfig : BaseGameConfig
{
    /// <summary>The file has a numbering of its own: up to the last life it is the game's, and the next number means prestige.</summary>
    private const RewardName LastLife = RewardName.heart_infinite, Prestige = LastLife + 1;

    public static DailyBonusConfig Instance => Load<DailyBonusConfig>();

    public IReadOnlyList<Reward[]> Days { get; private set; } = [];

    protected override string GetName() => "default-Dailysettings";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<Day> Days);

    private sealed record Day([property: JsonPropertyName("Rewards")] IReadOnlyList<Thing> Things);

    private sealed record Thing([property: JsonPropertyName("RewardName")] RewardName Name, [property: JsonPropertyName("countS")] SafeInt Count)
    {
        public bool IsKnown => Name is >= 0 and <= Prestige && Count > 0;
        public Reward Reward => new(Name == Prestige ? RewardName.Presige : Name, Count);
    }

    protected override void ParseJsonData(string json)
    {
        IReadOnlyList<Day> days = ConfigReader.Read<Form>(json).Days;
        if (days.Count == 0 || days.Any(static day => day.Things.Count == 0 || !day.Things.All(static thing => thing.IsKnown)))
            throw new InvalidDataException("A day of the daily bonus is missing, has nothing in it, or has a kind of reward that it doesn't know.");
        Days = [.. days.Select(static day => day.Things.Select(static thing => thing.Reward).ToArray())];
    }
}
