using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>
/// A clock whose hand a hit moves; at twelve it puts elements on the board. White ones run forward, black ones are driven back
/// by hits and run forward by themselves.
/// </summary>
public sealed class GameElementClock(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Clock, static element => new GameElementClock(element), Touchable | Hammered)
    {
        Hammer = HammerBlow.HitsBoth,
        FindProblem = static (element, check) => (element.m_clockSetting?.Type == ClockType.Black ? check.Level.m_BlackClock?.Length : check.Level.m_WhiteClock?.Length) == 1
            ? null : "needs exactly one kind of element to put on the board",
    };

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
