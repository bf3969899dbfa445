namespace MatchGame;

/// <summary>A chip that gives a fox one step when it is matched.</summary>
public sealed class GameElementPaw(ElementDescription description) : GameElementBase(ElementType.Paw)
{
    public GameElementColor.Color PawColor => description.m_colour;

    public override GameElementColor.Color GetColorForMatch() => PawColor;

    public override ElementDescription GetDescription() => description;
}
