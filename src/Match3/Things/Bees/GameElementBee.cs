namespace MatchGame;

public sealed class GameElementBee(GameElementColor.Color color) : GameElementBase(ElementType.Bee)
{
    public GameElementColor.Color BeeColor => color;

    public override GameElementColor.Color GetColorForMatch() => color;

    public override bool FeelsHammer => false;

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Bee, m_colour = color };
}
