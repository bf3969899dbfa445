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

    public ClockType Type { get; } = (description.m_clockSetting ?? new()).Type;
    public ClockLevel Level { get; } = (description.m_clockSetting ?? new()).Level;

    /// <summary>Where the hand is for the rules; what the player sees follows.</summary>
    public ClockState LogicState { get; private set; } = (description.m_clockSetting ?? new()).State;

    /// <summary>A hit takes a white clock on and a black one back.</summary>
    public void UpgradeLogicState() => LogicState += Type == ClockType.White ? 1 : -1;

    /// <summary>A black clock's own step.</summary>
    public void MoveClockwise() => LogicState++;

    public void ResetState() => LogicState = ClockState.One;

    /// <summary>A black clock can't go back any further than to its beginning.</summary>
    public override bool FeelsHammer => Type == ClockType.White || LogicState > ClockState.One;

    public override string StatisticsKey => $"{typeof(GameElementClock).FullName}_{Type}_{Level}";

    public override ElementDescription GetDescription() => description;
}
