namespace MatchGame;

/// <summary>
/// A clock whose hand a hit moves; at twelve it puts elements on the board. White ones run forward, black ones are driven back
/// by hits and run forward by themselves.
/// </summary>
public sealed class GameElementClock(ElementDescription description) : GameElementBase(ElementType.Clock)
{
    public enum ClockType
    {
        White,
        Black,
    }

    public enum ClockLevel
    {
        Simple,
        Strong,
    }

    public enum ClockState
    {
        One,
        Three,
        Six,
        Nine,
        Twelve,
    }

    private static readonly int States = Enum.GetValues<ClockState>().Length;

    public ClockType Type { get; } = (description.m_clockSetting ?? new()).Type;
    public ClockLevel Level { get; } = (description.m_clockSetting ?? new()).Level;

    /// <summary>Where the hand is for the rules.</summary>
    public ClockState LogicState { get; set; } = (description.m_clockSetting ?? new()).State;

    /// <summary>Where the player sees it; it follows with the animation.</summary>
    public ClockState ViewState { get; set; } = (description.m_clockSetting ?? new()).State;

    public static ClockState MoveClockwise(ClockState state) => (ClockState)(((int)state + 1) % States);

    public static ClockState MoveCounterClockwise(ClockState state) => (ClockState)(((int)state + States - 1) % States);

    public void UpgradeLogicState() => LogicState = AfterHit(LogicState);

    public void UpgradeViewState() => ViewState = AfterHit(ViewState);

    public void MoveBlackClockClockwise()
    {
        LogicState = MoveClockwise(LogicState);
        ViewState = MoveClockwise(ViewState);
    }

    public void ResetState() => LogicState = ViewState = ClockState.One;

    public override string StatisticsKey => $"{typeof(GameElementClock).FullName}_{Type}_{Level}";

    public override ElementDescription GetDescription() => description;

    private ClockState AfterHit(ClockState state) => Type == ClockType.White ? MoveClockwise(state) : MoveCounterClockwise(state);
}
