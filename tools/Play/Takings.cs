namespace Quarrowfall.Play;

/// <summary>What the story has given a player in a chapter: the town's houses with their levels, what still lies in pieces, the newest district, the finds in the album, the pieces of the picture, and the coins.</summary>
internal sealed record Takings(string Houses, int Broken, int District, string Finds, int Pieces, int Coins);
