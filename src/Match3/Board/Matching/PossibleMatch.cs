namespace MatchGame;

/// <summary>A move that the player could make.</summary>
/// <param name="PossibleCell">The cell whose element moves.</param>
/// <param name="MissingCell">The cell into which it moves.</param>
/// <param name="BaseCells">The cells of the match that it would make, the moving one first.</param>
/// <param name="Priority">The place of that match among the patterns.</param>
public sealed record PossibleMatch(CellView PossibleCell, CellView MissingCell, CellView[] BaseCells, int Priority = 0);
