namespace Quarrowfall.Town.LiveOps.Mails;

/// <summary>What a mail can bring; saves hold the numbers.</summary>
public enum MailType
{
    AddedGameCurrency,
    AddedPremiumCurrency,
    AddedEndlessLives,
    AddedFirstStartBonus,
    AddedSecondStartBonus,
    AddedThirdStartBonus,
    AddedHammer,
    AddedLife,
}

/// <summary>A present that waits for the player.</summary>
public readonly record struct Mail(MailType Type, string MessageLocalizationId, int BonusCount)
{
    /// <summary>The server's names for what a mail can bring, in the order of <see cref="MailType"/>; the messages are named after them.</summary>
    internal static readonly string[] Kinds =
        ["game currency", "premium currency", "endless lives", "first start bonus", "second start bonus", "third start bonus", "hammer", "life"];

    internal Mail(MailType type, int count) : this(type, $"message_added_{Kinds[(int)type].Replace(' ', '_')}", count)
    {
    }

    public Reward Present() => new(Type switch
    {
        MailType.AddedGameCurrency => RewardName.dust,
        MailType.AddedPremiumCurrency => RewardName.coin,
        MailType.AddedEndlessLives => RewardName.heart_infinite,
        MailType.AddedFirstStartBonus => RewardName.Bonus_001,
        MailType.AddedSecondStartBonus => RewardName.Bonus_002,
        MailType.AddedThirdStartBonus => RewardName.Bonus_003,
        MailType.AddedHammer => RewardName.Bonus_sladge,
        _ => RewardName.heart,
    }, BonusCount);
}
