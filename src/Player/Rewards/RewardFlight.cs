namespace Quarrowfall.Player.Rewards;

/// <summary>Rewards on their way to where the player's screen counts them.</summary>
public static class RewardFlight
{
    public static Node? PlaceOf(this IGameScreen screen, RewardName reward) => screen.PlaceOf(reward.ToString());

    /// <inheritdoc cref="IGameScreen.Receive"/>
    public static void Receive(this IGameScreen screen, Reward reward, Node? from = null, float delay = 0) =>
        screen.Receive(reward.Name.ToString(), reward.Picture, from, delay: delay);
}
