namespace Quarrowfall.Town.LiveOps.Events;

public enum GameEventType
{
    Casual,

    /// <summary>The town wears snow and festive things, and a sleigh on its square leads to the levels.</summary>
    HappyNewYear,
}
