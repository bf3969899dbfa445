namespace Game;

/// <summary>The tab of the decoration shop in which a thing is offered.</summary>
public enum ShopGroup
{
    None,
    Lanterns_Benches,
    Bushes_Trees,
    Statues_Fountains,
    Event,
}
