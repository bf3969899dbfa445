/*
 * Runs a part of three steps on a real board, the second of which throws, to check that the error
 * is logged once and the sequence still reaches its end.
 */
using MatchGame;

namespace Quarrowfall.Match3.Tests;

public class BoardSequenceTests
{
    private sealed class Step(Action work) : BaseCommand(isNeedRunTasks: true)
    {
        protected override void OnPlay()
        {
            // When work throws, FinishCommand isn't reached, so going on depends on whoever runs
            // the command.
            work();
            FinishCommand();
        }
    }

    private sealed class Part(params Action[] steps) : BasePartLogic
    {
        protected override void OnPlay()
        {
            foreach (Action step in steps)
                Add(new Step(step));
            RunCommands(Complete);
        }
    }

    /// <summary>An error must not leave the player before a board that takes no moves.</summary>
    [Fact]
    public void AFaultyStepIsLoggedAndTheNextOnesGoOn()
    {
        using BoardStage stage = new("rgb");
        List<string> done = [];
        new Part(() => done.Add($"first, locked: {GameControllerBase.SwapElementsController.IsLocked}"), static () => throw new InvalidOperationException("on purpose"), () => done.Add("last"))
            .Play(() => done.Add($"end, locked: {GameControllerBase.SwapElementsController.IsLocked}"));
        // The swap lock is held during the first step and gone by the time the end callback runs.
        Assert.Equal(["first, locked: True", "last", "end, locked: False"], done);
        Assert.Contains("on purpose", Assert.Single(stage.Faults));
    }
}
