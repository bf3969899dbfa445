namespace MatchGame;

/// <summary>What a kind of element can do, and what can be done to it.</summary>
[Flags]
public enum ElementAbilities
{
    None = 0,

    /// <summary>A hit destroys it.</summary>
    Dies = 1,

    /// <summary>Its view says what a hit does; asking the model is a mistake.</summary>
    HitsItsView = 1 << 1,

    /// <summary>Falls down and slides into free cells.</summary>
    Falls = 1 << 2,

    /// <summary>The player may pick it up.</summary>
    Selectable = 1 << 3,

    /// <summary>The player may move it onto whatever gives way.</summary>
    Moves = 1 << 4,

    /// <summary>The player may move others onto it.</summary>
    GivesWay = 1 << 5,

    /// <summary>The player may move it into a free cell.</summary>
    EntersFreeCells = 1 << 6,

    /// <summary>The swap booster may take it first, or as the second.</summary>
    ExchangedFirst = 1 << 7,
    ExchangedSecond = 1 << 8,

    /// <summary>Changes places when the board is shuffled.</summary>
    Shuffled = 1 << 9,

    /// <summary>Changes places with a fox on its way.</summary>
    AvoidsFoxes = 1 << 10,

    /// <summary>Passes a portal from its entry to its exit.</summary>
    EntersPortals = 1 << 11,

    /// <summary>Passes a portal the other way.</summary>
    LeavesPortals = 1 << 12,

    /// <summary>A hit that it survives still reaches the carpet below.</summary>
    LetsHitsThrough = 1 << 13,

    /// <summary>Passes a hit on to its neighbours.</summary>
    TouchesOthers = 1 << 14,

    /// <summary>Feels what is matched beside it.</summary>
    Touchable = 1 << 15,

    /// <summary>The hammer may be used on it.</summary>
    Hammered = 1 << 16,

    /// <summary>A full lamp may light it up. What never dies would keep the light.</summary>
    TakesSuns = 1 << 17,

    /// <summary>A bonus star may take its place.</summary>
    TakesStars = 1 << 18,

    /// <summary>Wobbles when a bonus star lands nearby.</summary>
    Shakes = 1 << 19,

    // What most have together.
    Movable = Selectable | Moves | GivesWay,
    Exchanged = ExchangedFirst | ExchangedSecond,
    Touches = TouchesOthers | Touchable,
}
