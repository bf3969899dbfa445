namespace MatchGame;

public sealed class GameElementStone() : GameElementBase(ElementType.Stone);
