namespace Citizens;

/// <summary>What the people ask for, and how often.</summary>
public sealed class CharacterHelpDesiresConfig : BaseGameConfig
{
    public static CharacterHelpDesiresConfig Instance => Load<CharacterHelpDesiresConfig>();

    public IReadOnlyList<CharacterHelpDesireDescription> AllList { get; private set; } = [];

    /// <summary>Nobody asks before this level is won.</summary>
    public int InitLevel { get; private set; }

    /// <summary>The shortest and the longest pause between two requests, in seconds. Each request makes the next pauses longer by the shift.</summary>
    public Vector2 TimeRange { get; private set; }
    public float TimeShift { get; private set; }

    /// <summary>After so many seconds away the pauses are short again.</summary>
    public float SerieDropTime { get; private set; }

    /// <summary>So many requests in one run of the game; less than 0 for any number.</summary>
    public int SessionMax { get; private set; }

    protected override string GetName() => "default-characters_help_desires";

    protected override void ParseJsonData(Table json)
    {
        CharacterHelpDesireDescription[] all = [.. json.List("data").Cast<Table>().Select(CharacterHelpDesireDescription.From)];
        if (all.FirstOrDefault(static request => request.Needs.DistinctBy(static need => need.TaskLocalizationId).Count() < 2) is { } poor)
            throw new InvalidDataException($"The request {poor.Id} needs at least two things to choose from.");
        AllList = all;
        InitLevel = json.Int("initLevel");
        TimeRange = new(json.Float("defGenTimeRangeMin"), json.Float("defGenTimeRangeMax"));
        TimeShift = json.Float("genTimeShiftDelta");
        SerieDropTime = json.Float("genSerieDropTime");
        SessionMax = json.Int("sessionDesiresMax");
    }
}
