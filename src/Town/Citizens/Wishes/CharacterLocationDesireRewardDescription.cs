/*
 * Reads the chest's contents from one record whenever GetChestRewards is called: a table of column
 * names gives the plain rewards, and the decoration, which also needs a name, is added last.
 */
namespace Citizens;

/// <summary>The chest for a finished list, kept as its record.</summary>
public sealed class CharacterLocationDesireRewardDescription(Table record) : IRewards
{
    /// <summary>
    /// The column of the amount, the column of the place, and the reward that they make.
    /// </summary>
    private static readonly (string Count, string Place, RewardName Name)[] Kinds =
    [
        ("coins", "coinsPlace", RewardName.coin),
        ("dust", "dustPlace", RewardName.dust),
        ("prestige", "prestigePlace", RewardName.Presige),
        ("infLifesTime", "infLifesTimePlace", RewardName.heart_infinite),
        ("IntroFirstBonusCount", "IntroFirstBonusPlace", RewardName.Bonus_001),
        ("IntroSecondBonusCount", "IntroSecondBonusPlace", RewardName.Bonus_002),
        ("IntroThirdBonusCount", "IntroThirdBonusPlace", RewardName.Bonus_003),
        ("InMatchBonusCount", "InMatchBonusPlace", RewardName.Bonus_sladge),
    ];

    public ChestRewardSettings GetChestRewards()
    {
        // The decoration has its entry even when there is none: an empty name gives it the count
        // 0, another name 1.
        string decoration = record.Text("decoration");
        return new(record.Text("ChestTitle"),
        [
            .. Kinds.Select(kind => new Reward(kind.Name, record.Int(kind.Count), record.Int(kind.Place))),
            new(RewardName.decoration, decoration == "" ? 0 : 1, record.Int("decorationPlace")) { Decoration = decoration },
        ]);
    }
}
