using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>What the player gets on each day of the daily bonus. After the last day it begins anew.</summary>
public sealed class DailyBonusConfig : BaseGameConfig
{
    public static DailyBonusConfig Instance => Load<DailyBonusConfig>();

    public IReadOnlyList<Reward[]> Days { get; private set; } = [];

    protected override string GetName() => "default-Dailysettings";

    protected override void ParseJsonData(Table json)
    {
        Reward[][] days = [.. json.List("data").Cast<Table>().Select(static day =>
            day.List("Rewards").Cast<Table>().Select(static reward => new Reward(reward.Choice<RewardName>("RewardName"), reward.Int("countS"))).ToArray())];
        if (days.Length == 0 || days.Any(static day => day.Length == 0 || day.Any(static reward => !Enum.IsDefined(reward.Name) || reward.Quantity <= 0)))
            throw new InvalidDataException("A day of the daily bonus is missing or has nothing in it.");
        Days = days;
    }
}
