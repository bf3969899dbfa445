using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Player.Store;

/// <summary>What the coin shop sells.</summary>
public static class Coins
{
    /// <summary>A product of the shop, as its configuration describes it.</summary>
    public sealed record Item
    {
        public required string Id { get; init; }

        /// <summary>The title that the shop shows.</summary>
        public string Name { get; init; } = "";

        /// <summary>In whole pieces of the publisher's money.</summary>
        public int Price { get; init; }

        /// <summary>Above 0 it is shown crossed out beside the price.</summary>
        public int RegularPrice { get; init; }

        public Reward Rewards { get; init; } = new();

        /// <summary>What one purchase or gift grants; the names are those of the configuration.</summary>
        public sealed record Reward
        {
            public int coin_icon { get; init; }
            public int dust_icon { get; init; }

            /// <summary>Seconds of unlimited lives.</summary>
            public int heart_infinite_icon { get; init; }

            public int Bonus_sladge { get; init; }
            public int Bonus_001 { get; init; }
            public int Bonus_002 { get; init; }
            public int Bonus_003 { get; init; }
            public int heart_icon { get; init; }

            /// <summary>What there is of it, in the order in which windows show it.</summary>
            public IReadOnlyList<Quarrowfall.Player.Rewards.Reward> All =>
            [
                .. new Quarrowfall.Player.Rewards.Reward[]
                {
                    new(RewardName.coin, coin_icon),
                    new(RewardName.dust, dust_icon),
                    new(RewardName.heart_infinite, heart_infinite_icon),
                    new(RewardName.Bonus_sladge, Bonus_sladge),
                    new(RewardName.Bonus_001, Bonus_001),
                    new(RewardName.Bonus_002, Bonus_002),
                    new(RewardName.Bonus_003, Bonus_003),
                    new(RewardName.heart, heart_icon),
                }.Where(static part => part.Quantity > 0),
            ];
        }
    }
}
