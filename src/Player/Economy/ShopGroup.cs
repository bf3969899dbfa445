namespace Game;

/// <summary>The tab of the decoration shop in which a thing is offered.</summary>
public enum ShopGroup
{
    None = 0,
    Lanterns_Benches = 1,
    Bushes_Trees = 2,
    Statues_Fountains = 3,
    Event = 4,
}
