namespace MatchGame;

/// <summary>Opened by a fox that reaches it.</summary>
public sealed class GameElementChest(ElementDescription description) : GameElementBase(ElementType.Chest)
{
    public override ElementDescription GetDescription() => description;
}
