using MatchGame;

namespace Quarrowfall.Player.Publishing;

/// <summary>Greetings from the town that the player can show to others; the first ones of a day bring lives.</summary>
public static class ShareHelper
{
    private const int Lives = 2;

    public static readonly IReadOnlyList<Reward> Reward = [new(RewardName.heart, Lives)];

    /// <summary>Only while there is room for all the lives that they promise.</summary>
    public static bool IsOffered => SaveDataAtapter.Player.HasPublisher && State.Player.Energy.ToMaxEnergyLeft >= Lives && new UserBehavior(State.Player).Info.DailyShareAmount == 0;

    /// <summary>Answers whether the greetings are on their way. Only then the player has the reward.</summary>
    public static async Task<bool> Share()
    {
        if (!IsOffered)
            return false;
        string picture = Path.Combine(Device.CacheFolder, "postcard.png");
        using (Texture postcard = Postcard.Draw())
            if (!SafeFile.Write(picture, postcard.EncodePng()))
                return false;
        Task<bool> answer = Services.Publisher.Share(string.Format(Localization.Translate("share_text"), State.Player.NameToday), picture);
        if (!await SarvikManagerHint.WaitFor(answer) || !await answer)
            return false;
        Reward.Give(new UserBehavior(State.Player).CountShare);
        return true;
    }
}
