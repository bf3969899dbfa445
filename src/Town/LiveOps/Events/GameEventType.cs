namespace Quarrowfall.Town.LiveOps.Events;

public enum GameEventType
{
    Casual = 0,

    /// <summary>The town wears snow and festive things, and a sleigh on its square leads to the levels.</summary>
    HappyNewYear = 1,
}
