namespace Quarrowfall.Town.Land.Popups;

/// <summary>Shows over a thing of the town how far the work is, and how long it still takes.</summary>
public class ProgressBar : Popup
{
    [Setting] private Slider progress = null!;
    [Setting] private Label timer = null!;

    private int shownSeconds = -1;

    protected override int Order => PopupOrder.Work;

    public void SetProgress(double left, double total)
    {
        progress.Value = 1 - (float)(left / total);
        if (shownSeconds == (int)left)
            return;
        shownSeconds = (int)left;
        timer.Text = TimeText.LeftTimeWithHourToString(shownSeconds);
    }
}
