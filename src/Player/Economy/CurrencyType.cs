namespace Game;

public enum CurrencyType
{
    /// <summary>Magic dust, earned in levels.</summary>
    Game,

    /// <summary>Coins.</summary>
    Premium,
}
