namespace Quarrowfall.Game.Foundation.Storage;

/// <summary>A store whose file was damaged, and whether an older state of it was there.</summary>
public sealed record StoreDamage(string Id, bool IsRestored);
