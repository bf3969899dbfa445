namespace Quarrowfall.Player.Rewards;

/// <summary>Something that pays with a chest full of rewards.</summary>
public interface IRewards
{
    ChestRewardSettings GetChestRewards();
}

/// <param name="Title">The term over the chest.</param>
/// <param name="Rewards">Kinds of which there is nothing are left out.</param>
public sealed record ChestRewardSettings(string Title, IEnumerable<Reward> Rewards);
