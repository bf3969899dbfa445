namespace Quarrowfall.Player.Rewards;

public static class RewardFlight
{
    /// <summary>Where the player's screen counts it.</summary>
    public static Node? PlaceOf(this IGameScreen screen, RewardName reward) => screen.PlaceOf(reward.ToString());
}
