/*
 * Models a chest, whose one ability, AvoidsFoxes, is what GameElementFox.CanSwapElement needs to
 * let a fox in.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Opened by a fox that reaches it.</summary>
public sealed class GameElementChest(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Chest, static element => new GameElementChest(element), AvoidsFoxes);

    public override ElementDescription GetDescription() => description;
}
