namespace MatchGame;

public partial class CellView
{
    /// <summary>One hit: where it lands, why, and the visual state that collects the tasks which show it (none: they run with their batch).</summary>
    public readonly record struct KillEnemyParams(int Row, int Column, VisualState? VisualState = null, KillBy KillType = KillBy.None)
    {
        /// <summary>Has a task of this hit wait until the cell plays it.</summary>
        public void Record(TaskBase task)
        {
            if (VisualState is null)
                return;
            task.Suspend();
            VisualState.Tasks.Add(task);
        }
    }
}
