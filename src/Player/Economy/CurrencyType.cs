namespace Game;

public enum CurrencyType
{
    /// <summary>Magic dust, earned in levels.</summary>
    Game = 0,

    /// <summary>Coins.</summary>
    Premium = 1,
}
