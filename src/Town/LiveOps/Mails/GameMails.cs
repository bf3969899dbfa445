namespace Quarrowfall.Town.LiveOps.Mails;

/// <summary>The mails that wait for the player, the oldest first.</summary>
public sealed class GameMails(GameState player)
{
    private const string Key = "user_game_message";

    /// <summary>One has come, or they were taken.</summary>
    public static event Action? Changed { add => World.Current.Part<Listeners>().Changed += value; remove => World.Current.Part<Listeners>().Changed -= value; }

    public bool IsHaveMails => Mails.Count > 0;

    /// <summary>One of a kind that this version doesn't know is left out.</summary>
    public IReadOnlyList<Mail> Mails
    {
        get => player.Get(Key, "") is { Length: > 0 } saved ? [.. JsonHelper.FromJson<Mail>(saved).Where(static mail => Enum.IsDefined(mail.Type))] : [];
        private set
        {
            player.Set(Key, JsonHelper.ToJson(value));
            World.Current.Part<Listeners>().Changed?.Invoke();
        }
    }

    /// <summary>Equal presents added up, so that many mails can still be read.</summary>
    public IEnumerable<Mail> Summed => Mails
        .GroupBy(static mail => mail with { BonusCount = 0 }, static mail => mail.BonusCount, static (kind, counts) => kind with { BonusCount = counts.Sum() });

    public void AddMail(MailType mailType, string messageLocalizationId, int bonusCount)
    {
        Mails = [.. Mails, new(mailType, messageLocalizationId, bonusCount)];
        player.Save();
    }

    public void Add(IEnumerable<Reward> rewards) => player.SaveTogether(() =>
        Mails = [.. Mails, .. rewards.SelectMany(static reward => Enum.GetValues<MailType>().Select(type => new Mail(type, reward.Quantity)).Where(mail => mail.Present().Name == reward.Name))]);

    /// <summary>Gives the player all that the mails bring; none can be taken twice.</summary>
    public void TakeAll() => Mails.Select(static mail => mail.Present()).Give(() => Mails = []);

    private sealed class Listeners
    {
        public Action? Changed;
    }
}
