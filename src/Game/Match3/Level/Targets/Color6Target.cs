/*
 * Matches one colour's chips by a key generated from that colour, which TargetController compares.
 */
namespace MatchGame;

/// <summary>Chips of one colour.</summary>
public sealed class Color6Target(GameElementColor.Color color, int quantity)
    : TargetBase(Type.Color6, quantity, GameFieldControllerStatsKeyGenerator.GenerateKey(color))
{
    public GameElementColor.Color Color => color;
}
