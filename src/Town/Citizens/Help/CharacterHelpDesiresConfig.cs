namespace Citizens;

/// <summary>What the people ask for, and how often.</summary>
public sealed class CharacterHelpDesiresConfig : BaseGameConfig
{
    public static CharacterHelpDesiresConfig Instance => Load<CharacterHelpDesiresConfig>();

    public IReadOnlyList<CharacterHelpDesireDescription> AllList { get; private set; } = [];

    /// <summary>Nobody asks before this level is won.</summary>
    public int InitLevel { get; private set; }

    /// <summary>Seconds between two requests. Each request makes the next pauses longer by the shift.</summary>
    public FloatRange TimeRange { get; private set; }
    public float TimeShift { get; private set; }

    /// <summary>After so many seconds away the pauses are short again.</summary>
    public float SerieDropTime { get; private set; }

    /// <summary>So many requests in one run of the game; less than 0 for any number.</summary>
    public int SessionMax { get; private set; }

    protected override string GetName() => "default-characters_help_desires";

    /// <param name="ActiveMax">Stands in the files of other versions. How many may ask at a time is fixed.</param>
    private sealed record Form(
        [property: JsonPropertyName("data")] IReadOnlyList<CharacterHelpDesireDescription> Requests,
        [property: JsonPropertyName("initLevel")] int InitLevel,
        [property: Spread("defGenTimeRangeMin", "defGenTimeRangeMax")] FloatRange TimeRange,
        [property: JsonPropertyName("genTimeShiftDelta")] float TimeShift,
        [property: JsonPropertyName("genSerieDropTime")] float SerieDropTime,
        [property: JsonPropertyName("sessionDesiresMax")] int SessionMax,
        [property: JsonPropertyName("activeDesiresMax")] int ActiveMax);

    protected override void ParseJsonData(string json)
    {
        Form read = ConfigReader.Read<Form>(json);
        if (read.Requests.FirstOrDefault(static request => request.Needs.DistinctBy(static need => need.TaskLocalizationId).Count() < 2) is { } poor)
            throw new InvalidDataException($"The request {poor.Id} needs at least two things to choose from.");
        (AllList, InitLevel, TimeRange, TimeShift, SerieDropTime, SessionMax) = (read.Requests, read.InitLevel, read.TimeRange, read.TimeShift, read.SerieDropTime, read.SessionMax);
    }
}
