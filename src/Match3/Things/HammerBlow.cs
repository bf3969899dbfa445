namespace MatchGame;

/// <summary>What the hammer booster does to a kind of element, and to the carpet below it.</summary>
public enum HammerBlow
{
    /// <summary>Breaks it, even where an ordinary hit wouldn't. The carpet takes a hit too.</summary>
    Breaks,

    /// <summary>The element and the carpet take a hit.</summary>
    HitsBoth,

    /// <summary>It takes a hit, and shields the carpet.</summary>
    HitsElement,

    /// <summary>It takes a hit like that of a blast, which reaches the carpet only when the element gives way.</summary>
    HitsLikeBlast,

    /// <summary>Nothing but its own goal takes it away; only the carpet takes a hit.</summary>
    HitsCarpet,
}
