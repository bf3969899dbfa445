namespace MatchGame;

/// <summary>How one level has ended. Saves hold it under these names, in this order.</summary>
/// <param name="Result">1 for a level won, 0 for one lost or left.</param>
/// <param name="GameCurrencyCount">The magic dust won; -1 in a level that pays none.</param>
/// <param name="StarCount">The quest stars that the level pays when it is won.</param>
public sealed record LevelResult(string LevelId, int Result, int GameCurrencyCount, int StarCount);
