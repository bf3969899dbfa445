using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Counts down while something is cleared away, and ends it.</summary>
public sealed class DestroyPopup : ProgressBar
{
    protected override void OnUpdate()
    {
        Destroyable work = Object.GetInParents<MapObject>()!.Destroyable;
        double left = work.EndTime - State.Current.RealTime;
        if (left <= 0)
            work.Done();
        else
            SetProgress(left, work.EndTime - work.StartTime);
    }
}
