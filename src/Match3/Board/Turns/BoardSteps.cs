namespace MatchGame;

/// <summary>What the routine of a turn waits for. A step that fails is logged, and the turn goes on with the next.</summary>
public static class BoardSteps
{
    /// <summary>Plays commands one after another.</summary>
    public static Wait Commands(params IEnumerable<BaseCommand?> commands)
    {
        return Wait.For(InOrder());

        IEnumerator<Wait> InOrder()
        {
            foreach (BaseCommand command in commands.OfType<BaseCommand>())
                yield return Wait.Call(command.Play);
        }
    }

    /// <summary>Has everything shown that was changed so far.</summary>
    public static Wait ChangesShown() => Wait.Call(GameControllerBase.TaskManager.ProcessTask);

    /// <summary>Anything else that tells its end.</summary>
    public static Wait Do(Action<Action> step)
    {
        return Wait.Try(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Call(step);
        }
    }
}
