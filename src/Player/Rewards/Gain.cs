namespace Quarrowfall.Player.Rewards;

/// <summary>The one way in which the player gets something, whatever pays it: it is saved in one piece, and flies to where the screen counts it.</summary>
public static class Gain
{
    /// <summary>So many coins fly out of something in the town; for more than that nobody waits.</summary>
    private const int MostPieces = 8;

    /// <summary>Seconds between things that fly out of a window.</summary>
    private const float Gap = 0.12f;

    /// <summary>Gives the player what a window shows, or nobody sees.</summary>
    /// <param name="note">Saved together with it: that it was paid, or that it can't be had again.</param>
    public static void Give(this IEnumerable<Reward> rewards, Action? note = null) => State.Player.SaveTogether(() =>
    {
        note?.Invoke();
        foreach (Reward reward in rewards)
            if (reward.Quantity > 0)
                reward.Add();
    });

    /// <summary>Gives the player something that is seen on its way.</summary>
    /// <param name="from">What it comes out of, in the town or on the screen; the middle of the screen without it.</param>
    /// <inheritdoc cref="Give(IEnumerable{Reward}, Action)"/>
    public static void Give(this IReadOnlyList<Reward> rewards, Node? from, Action? note = null)
    {
        rewards.Give(note);
        foreach (Reward reward in rewards)
            Fly(reward, from);
    }

    /// <summary>What the player has already leaves the cards on which a window has shown it.</summary>
    public static void FlyFrom(this IEnumerable<Reward> rewards, Node cards)
    {
        int flown = 0;
        foreach ((Reward reward, Node card) in rewards.Zip(cards.Children))
            Fly(reward, card.Object.Get<RewardParams>()!.Icon, flown++ * Gap);
    }

    /// <summary>To where the player finds it; in a level nobody sees it.</summary>
    public static void Fly(this Reward reward, Node? from = null, float delay = 0)
    {
        if (reward.Quantity > 0)
            GameScreen.Current.Receive(reward.Name, reward.Picture, from, reward.Name is RewardName.coin or RewardName.dust or RewardName.Presige ? Math.Min(reward.Quantity, MostPieces) : 1, delay);
    }
}
