namespace Quarrowfall.Play.Crawling;

/// <summary>Something that the player can do where he is.</summary>
/// <param name="Name">Alike things share it, such as the rows of a list or the houses of the town.</param>
internal readonly record struct Way(string Name, Action Go);
