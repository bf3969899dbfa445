using System.Text.Json.Serialization;

namespace Quarrowfall.Player.Store;

/// <summary>What the coin shop sells.</summary>
public static class Coins
{
    /// <summary>How a product stands in the coin shop.</summary>
    public enum Row
    {
        /// <summary>Nothing but coins.</summary>
        Coins = 0,

        /// <summary>Coins with a few other things.</summary>
        CoinPack = 1,

        /// <summary>Many things, with coins or without.</summary>
        PropPack = 2,

        /// <summary>It isn't there: only offers sell it.</summary>
        None = 3,
    }

    /// <summary>A product of the shop, as its configuration describes it.</summary>
    public sealed record Item
    {
        private const int OnlyOnce = -1;

        [JsonPropertyName("dest")] public required string Id { get; init; }

        /// <summary>Its place in the shop.</summary>
        [JsonRequired, JsonPropertyName("index")] public int Index { get; init; }

        [JsonRequired, JsonPropertyName("type")] public Row Type { get; init; }

        /// <summary>The term of the title that the shop shows.</summary>
        [JsonRequired, JsonPropertyName("name")] public string Name { get; init; } = "";

        /// <summary>In whole pieces of the publisher's money.</summary>
        [JsonRequired, JsonPropertyName("pellp")] public int Price { get; init; }

        /// <summary>Above 0 it is shown crossed out beside the price.</summary>
        [JsonPropertyName("regularPrice")] public int RegularPrice { get; init; }

        [JsonRequired, JsonPropertyName("rewards")] public Reward Rewards { get; init; } = new();

        /// <summary>A present for whoever likes the game, taken once and paid by nobody.</summary>
        [JsonPropertyName("isfbl")] public bool IsFacebookLike { get; init; }

        /// <summary>The coins of such a present, where its rewards don't name them.</summary>
        [JsonPropertyName("count")] public SafeInt PresentCoins { get; init; }

        /// <summary>0 for a product that can be bought again and again, -1 for one that can be bought once, else once a day.</summary>
        [JsonPropertyName("limitation")] public int Limitation { get; init; }

        /// <summary>Days until one that is sold once a day comes back.</summary>
        [JsonPropertyName("restore")] public int Restore { get; init; }

        public bool IsSoldOnce => Limitation == OnlyOnce;
        public bool IsSoldDaily => Limitation is not (0 or OnlyOnce);

        /// <summary>The names of its pictures: in the shop, on the button in the town, in a window of its own, and beside the windows for lost levels and lives.</summary>
        [JsonPropertyName("pic_mall"), JsonConverter(typeof(ShopPicture))] public string MallPicture { get; init; } = ShopPicture.Default;
        [JsonPropertyName("pic_icon"), JsonConverter(typeof(ShopPicture))] public string IconPicture { get; init; } = ShopPicture.Default;
        [JsonPropertyName("pic_detail"), JsonConverter(typeof(ShopPicture))] public string DetailPicture { get; init; } = ShopPicture.Default;
        [JsonPropertyName("pic_lostwin"), JsonConverter(typeof(ShopPicture))] public string LostWindowPicture { get; init; } = ShopPicture.Default;
        [JsonPropertyName("pic_healthwin"), JsonConverter(typeof(ShopPicture))] public string HealthWindowPicture { get; init; } = ShopPicture.Default;

        /// <summary>What one purchase or gift grants; the names are those of the configuration.</summary>
        public sealed record Reward
        {
            [JsonPropertyName("coin_icon")] public int coin_icon { get; init; }
            [JsonPropertyName("dust_icon")] public int dust_icon { get; init; }

            /// <summary>Seconds of unlimited lives.</summary>
            [JsonPropertyName("heart_infinite_icon")] public int heart_infinite_icon { get; init; }

            [JsonPropertyName("Bonus_sladge")] public int Bonus_sladge { get; init; }
            [JsonPropertyName("Bonus_001")] public int Bonus_001 { get; init; }
            [JsonPropertyName("Bonus_002")] public int Bonus_002 { get; init; }
            [JsonPropertyName("Bonus_003")] public int Bonus_003 { get; init; }
            [JsonPropertyName("heart_icon")] public int heart_icon { get; init; }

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

            public void Give() => All.Give();
        }
    }
}
