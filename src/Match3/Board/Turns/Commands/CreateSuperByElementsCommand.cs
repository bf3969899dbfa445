namespace MatchGame;

/// <summary>Puts the super element that a match has earned onto the board; the match's elements melt into it.</summary>
/// <param name="cellForReward">Where the player moved an element; none in a cascade.</param>
public sealed class CreateSuperByElementsCommand(Matcher.MatchResult match, bool isNeedRunTasks, CellView? cellForReward) : BaseCommand(isNeedRunTasks)
{
    private const int Tries = 5;

    protected override void OnPlay()
    {
        SuperElementType reward = match.PatternDescription.m_SuperSellReward;
        if (reward != SuperElementType.None)
        {
            // What was moved may have stayed: a flower, a bee, or what came out of a tin.
            CellView? cell = cellForReward != null && cellForReward.IsCellEmpty ? cellForReward : GetRewardCell();
            if (cell != null)
                SuperCells.CreateSuperCell(cell, reward, TakeDyingElements());
            else
                Log.Warning("The match has left no cell free for its super element");
        }
        FinishCommand();
    }

    /// <summary>The first cell that the match has freed. Where chains and boxes hold all of them, the match goes on hitting them for a while.</summary>
    private CellView? GetRewardCell()
    {
        BlockerController blockers = GameControllerBase.BlockerController;
        for (int i = 0; i < Tries; i++)
        {
            foreach (CellView cell in match.MatchedCells)
                if (cell.IsCellEmpty && !blockers.IsCellUnderBlocker(cell))
                    return cell;
            foreach (CellView cell in match.MatchedCells)
                blockers.ChangeBlockersLevels(cell, KillBy.Match, false);
        }
        return null;
    }

    /// <summary>
    /// The matched elements don't die on their own; only those that fly to a target go their way. What a blast has hit in the same cells
    /// waits for its wave, and the blast for it.
    /// </summary>
    private List<GameElementBaseView> TakeDyingElements()
    {
        TaskManager tasks = GameControllerBase.TaskManager;
        List<GameElementBaseView> elements = [];
        foreach (KillGameElementTask task in tasks.AccumulatedTasks.OfType<KillGameElementTask>().ToArray())
            if (task.GameElement != null && !task.IsFlight && !task.IsTaskOnPause
                && Array.Exists(match.MatchedCells, cell => cell.CellModel.m_row == task.KillParams.Row && cell.CellModel.m_column == task.KillParams.Column))
            {
                elements.Add(task.GameElement);
                tasks.RemoveTask(task.ID);
            }
        return elements;
    }
}
