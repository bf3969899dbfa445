namespace Citizens;

/// <summary>A request that waits for an answer.</summary>
/// <param name="RightSolution">What is needed this time.</param>
public sealed record CharacterHelpDesire(CharacterHelpDesireDescription Description, CharacterHelpDesireSolutionDescription RightSolution);
