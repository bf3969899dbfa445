using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>Counts down while something is cleared away, and ends it.</summary>
public sealed class DestroyPopup : Popup
{
    [Setting] private Slider progress = null!;
    [Setting] private Label timer = null!;

    private MapObject mapObject = null!;
    private int shownSeconds = -1;

    protected override int Order => PopupOrder.Work;

    public void Show(MapObject destroyed)
    {
        mapObject = destroyed;
        Show();
    }

    protected override void OnUpdate()
    {
        Destroyable work = mapObject.Destroyable;
        double left = work.EndTime - State.Current.RealTime;
        if (left <= 0)
        {
            work.Done();
            return;
        }
        progress.Value = 1 - (float)(left / (work.EndTime - work.StartTime));
        if (shownSeconds == (int)left)
            return;
        shownSeconds = (int)left;
        timer.Text = TimeText.LeftTimeWithHourToString(shownSeconds);
    }
}
