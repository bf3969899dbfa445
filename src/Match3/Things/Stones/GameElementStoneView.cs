namespace MatchGame;

/// <summary>A stone of one layer: it moves like a chip but matches nothing, and breaks when something is matched beside it.</summary>
public sealed class GameElementStoneView : GameElementBaseView;
