namespace Quarrowfall.Town.DevTools;

/// <summary>A button of the developer console. One with choices offers them instead of running.</summary>
public sealed record ConsoleCommand(string Name, Action? Run = null)
{
    public IReadOnlyList<ConsoleCommand> Choices { get; init; } = [];

    /// <summary>It ends a level, or keeps or exchanges the player's whole progress; its button can't be taken for one of the others.</summary>
    public bool IsBlack { get; init; }

    /// <summary>This command as one that works only in the open town, and only in the player's own.</summary>
    public ConsoleCommand InTown() => this with
    {
        Choices = [.. Choices.Select(static choice => choice.InTown())],
        Run = Run is not { } run ? null : () =>
        {
            if (Map.Instance != null && Map.Instance.Object.IsActiveInScene && !State.Current.IsAlien)
                run();
            else
                Log.Error($"{Name} works only in your own town");
        },
    };
}
