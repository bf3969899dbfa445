using Quarrowfall.Town.Land;
using Quests;

namespace Citizens;

/// <summary>A list of what has to go from a district: broken things that want to be made whole, and what lies in the way. A chest is paid for all of it.</summary>
public sealed class CharacterLocationDesire : QuestDesire
{
    private const string QuestKey = "questId", CharacterKey = "character", PhraseKey = "generalPhrase", GroupsKey = "possiblebuildings", RewardKey = "reward";

    /// <summary>Things of a kind that the list names.</summary>
    public sealed class DesireBuildingDescription(string buildingId, int countInLocation, int currentProgress)
    {
        public string BuildingId => buildingId;
        public int CountInLocation => countInLocation;

        /// <summary>How many of them are gone.</summary>
        public int CurrentProgress { get; private set; } = currentProgress;
        public bool IsComplete => CurrentProgress >= countInLocation;

        internal void CountOne() => CurrentProgress = Math.Min(CurrentProgress + 1, countInLocation);

        /// <summary>The player may have been faster than the list.</summary>
        internal void CheckPrebuilded(Map map) => CurrentProgress = Math.Max(countInLocation
            - map.MapObjectsController.Objects.Count(thing => thing.identifier == buildingId && map.MapCellsController.IsOpen(thing.Cell)), 0);
    }

    /// <param name="Phrase">The term of the list's line.</param>
    public sealed record BuildingsGroupToRestorateDescription(string Phrase, IReadOnlyList<DesireBuildingDescription> PossibleBuildings)
    {
        public bool IsComplete => PossibleBuildings.All(static building => building.IsComplete);
        public int Progress => PossibleBuildings.Sum(static building => building.CurrentProgress);
        public int Total => PossibleBuildings.Sum(static building => building.CountInLocation);
    }

    /// <summary>The term of what the list is about.</summary>
    public string GeneralPhrase { get; private init; } = "";
    public IReadOnlyList<BuildingsGroupToRestorateDescription> Groups { get; private init; } = [];
    public CharacterLocationDesireRewardDescription Reward { get; private init; } = null!;
    public int CompletedGroupsCount => Groups.Count(static group => group.IsComplete);
    public bool IsEverythingComplete => Groups.All(static group => group.IsComplete);

    internal bool CountDestroyedBuilding(string identifier)
    {
        DesireBuildingDescription[] named = [.. Groups.SelectMany(static group => group.PossibleBuildings).Where(building => building.BuildingId == identifier && !building.IsComplete)];
        foreach (DesireBuildingDescription building in named)
            building.CountOne();
        return named.Length > 0;
    }

    internal static CharacterLocationDesire From(Table record)
    {
        CharacterLocationDesire read = new()
        {
            QuestId = record.Text(QuestKey),
            Character = (CitizenName)record.Int(CharacterKey),
            GeneralPhrase = record.Text(PhraseKey),
            Groups = [.. record.List(GroupsKey).OfType<Table>().Select(static group => new BuildingsGroupToRestorateDescription(group.Text("phrase"),
                [.. group.List(GroupsKey).OfType<Table>().Select(static building => new DesireBuildingDescription(building.Text("buildingId"), building.Int("countInLocation"), building.Int("currentProgress")))]))],
            Reward = new(record.Inner(RewardKey) ?? []),
        };
        read.ReadLife(record);
        return read;
    }

    internal override Table ToTable()
    {
        Table record = new()
        {
            [QuestKey] = QuestId,
            [CharacterKey] = (int)Character,
            [PhraseKey] = GeneralPhrase,
            [GroupsKey] = Groups.Select(static group => (object?)new Table
            {
                ["phrase"] = group.Phrase,
                [GroupsKey] = group.PossibleBuildings.Select(static building => (object?)new Table
                {
                    ["buildingId"] = building.BuildingId, ["countInLocation"] = building.CountInLocation, ["currentProgress"] = building.CurrentProgress,
                }).ToList(),
            }).ToList(),
            [RewardKey] = Reward.ToTable(),
        };
        WriteLife(record);
        return record;
    }
}
