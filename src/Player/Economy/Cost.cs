using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>What one level of a town object costs and gives, and when it may be had.</summary>
public sealed record Cost
{
    /// <summary>How much of the build time is left when the wonder tower has reached its levels 1 to 6.</summary>
    private static readonly float[] WonderTowerFactors = [0.95f, 0.9f, 0.85f, 0.8f, 0.7f, 0];

    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>Offered in the decoration shop, at the place that the number gives it.</summary>
    [JsonPropertyName("sis")] public bool ShowInStore { get; init; }
    [JsonPropertyName("sn")] public int SortNumber { get => ShowInStore ? field : -1; init; } = -1;

    [JsonRequired, JsonPropertyName("rul")] public int RequiredUserLevel { get; init; } = 1;

    /// <summary>A quest that has to be completed before.</summary>
    [JsonPropertyName("rqi")] public string RequiredQuestId { get; init; } = "";

    /// <summary>The rank that the town must have.</summary>
    [JsonPropertyName("rpr")] public SafeInt RequiredPrestigeRank { get; init; }

    /// <summary>Buildings that have to stand in the town at their levels. They belong to the object's template, not to its price.</summary>
    [JsonIgnore] public IReadOnlyList<BuildingCondition> RequiredBuildings { get; init; } = [];

    /// <summary>The price without what earlier buildings add to it.</summary>
    [JsonPropertyName("currency")] public Currency Currency { get; init; } = new();

    /// <summary>What is added to the price for a player who owns a number of such buildings already; the highest number stands for all beyond it.</summary>
    [JsonIgnore] public IReadOnlyDictionary<int, int> AddCoinsByBuildingCount { get; init; } = new Dictionary<int, int>();

    /// <summary>As the configuration has it: pairs of the added coins and the number of buildings for which they are added. The first pair for a number counts.</summary>
    [JsonInclude, JsonRequired, JsonPropertyName("bcl")]
    internal int[] Additions
    {
        init => AddCoinsByBuildingCount = value.Length % 2 == 0
            ? value.Chunk(2).DistinctBy(static pair => pair[1]).ToDictionary(static pair => pair[1], static pair => pair[0])
            : throw new JsonException("\"bcl\" lacks a number of buildings.");
    }

    /// <summary>The object can't be bought.</summary>
    [JsonRequired, JsonPropertyName("dc")] public bool DisableCost { get; init; }

    /// <summary>The wonder tower doesn't shorten this build.</summary>
    [JsonRequired, JsonPropertyName("nuwe")] public bool NoUseWonderEffect { get; init; }

    /// <summary>Seconds as configured; <see cref="CreateTime"/> is what it really takes.</summary>
    [JsonRequired, JsonPropertyName("ct")] public int BaseCreateTime { get; init; } = -1;

    /// <summary>Coins to finish the whole build at once.</summary>
    [JsonRequired, JsonPropertyName("sucs")] public SafeInt SpeedUpCost { get; init; }

    [JsonRequired, JsonPropertyName("p")] public SafeInt Prestige { get; init; }

    /// <summary>Coins that lie about when the object has been built.</summary>
    [JsonPropertyName("bc")] public SafeInt BonusCoins { get; init; }

    /// <summary>The seconds that the build takes, shortened by the wonder tower.</summary>
    public int CreateTime
    {
        get
        {
            int full = Math.Max(BaseCreateTime, 0), tower = NoUseWonderEffect ? 0 : Services.Town.HighestLevelOf("b_wonderTower");
            if (tower < 1)
                return full;
            float time = MathF.Round(WonderTowerFactors[Math.Min(tower, WonderTowerFactors.Length) - 1] * full);
            int unit = time < Minute ? 1 : time <= 5 * Minute ? Minute : full >= Day ? Hour : 5 * Minute;
            return unit * (int)MathF.Round(time / unit);
        }
    }

    /// <summary>The same in round numbers: so long the player reads, and waits.</summary>
    public int WorkTime => Rounding.RoundTime(CreateTime, byDays: Services.Town.HighestLevelOf("wonder") < 1);

    /// <summary>Whether its conditions hold; the money is another matter.</summary>
    public bool IsAffordable => Services.Town.IsThere && !DisableCost && QuestsPassed && EnoughLevel && EnoughPrestige && MissingBuilding is null;

    public bool QuestsPassed => RequiredQuestId == "" || Services.Quests.CompletionsOf(RequiredQuestId) != 0;

    /// <summary>A player who has finished all levels there are isn't kept waiting for more.</summary>
    public bool EnoughLevel => State.Current.Level >= RequiredUserLevel || Services.Quests.AreLevelsComplete;

    public bool EnoughPrestige => State.Current.PrestigeRank >= RequiredPrestigeRank;

    /// <summary>The first building that is missing, or not high enough yet.</summary>
    public BuildingCondition? MissingBuilding => RequiredBuildings.FirstOrDefault(static needed => !needed.IsMet);

    /// <summary>The price for a player who owns a number of such buildings.</summary>
    public int GetCoinsCost(int buildingsCount = 0) =>
        Currency.Cost + AddCoinsByBuildingCount.GetValueOrDefault(Math.Min(buildingsCount, AddCoinsByBuildingCount.Keys.DefaultIfEmpty().Max()));

    /// <summary>Coins to finish a build at once that has so many seconds left; never more than for all of it.</summary>
    public int LastTimeToCoins(int time) => WorkTime == 0 ? 0 : (int)MathF.Ceiling(Math.Min(time / (float)WorkTime, 1) * Math.Max(SpeedUpCost, 0));
}
