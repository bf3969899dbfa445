namespace MatchGame;

/// <summary>
/// A part of a turn: a queue of commands played one after another. While it runs, the player can't swap and is shown no hint.
/// </summary>
public abstract class BasePartLogic : BoardSequence
{
    private readonly Queue<BaseCommand> m_commands = [];

    public override void Play(Action? onCompleted)
    {
        GameControllerBase.SwapElementsController.Lock();
        GameControllerBase.MatchHelperController.Pause();
        base.Play(() =>
        {
            GameControllerBase.SwapElementsController.Unlock();
            GameControllerBase.MatchHelperController.Run();
            onCompleted?.Invoke();
        });
    }

    public void ClearCommands() => m_commands.Clear();

    protected void Add(params ReadOnlySpan<BaseCommand> commands)
    {
        foreach (BaseCommand command in commands)
            m_commands.Enqueue(command);
    }

    /// <summary>Plays all commands, also those added meanwhile, and then goes on.</summary>
    protected void RunCommands(Action then)
    {
        if (m_commands.TryDequeue(out BaseCommand? command))
            command.Play(() => RunCommands(then));
        else
            Try(then);
    }
}
