namespace Quarrowfall.Town.DevTools;

/// <summary>A button of the developer console. One with choices offers them instead of running.</summary>
public sealed record ConsoleCommand(string Name, Action? Run = null)
{
    public IReadOnlyList<ConsoleCommand> Choices { get; init; } = [];
}
