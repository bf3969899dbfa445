namespace MatchGame;

/// <summary>The level that is to be played, as the town asks for it.</summary>
public sealed record LoadMatch3Game(string LevelPath);
