namespace Quests;

/// <summary>The rounds that follow the story, in the order in which they come; after the last comes the first again.</summary>
public sealed class GameFinisherConfig : BaseGameConfig
{
    public static GameFinisherConfig Instance => Load<GameFinisherConfig>();

    public IReadOnlyList<GameFinisherModel> Finishers { get; private set; } = [];

    protected override string GetName() => "default_finisher";

    private sealed record Form([property: JsonPropertyName("Items")] IReadOnlyList<GameFinisherModel> Rounds);

    protected override void ParseJsonData(string json)
    {
        IReadOnlyList<GameFinisherModel> rounds = ConfigReader.Read<Form>(json).Rounds;
        if (rounds.Count == 0 || rounds.Any(static round => round.FinisherId == "" || round.Levels.Count == 0))
            throw new InvalidDataException("There are no rounds after the story, or rounds without an id or levels.");
        Finishers = rounds;
    }
}
