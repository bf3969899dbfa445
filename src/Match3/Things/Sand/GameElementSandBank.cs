namespace MatchGame;

public sealed class GameElementSandBank() : GameElementBase(ElementType.SandBank);
