namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>Shows how long an event still lasts.</summary>
public sealed class EventCounter : Component
{
    [Setting] private Label m_label = null!;

    private double endsAt;
    private int shown;
    private Action? completed;

    /// <param name="atEnd">Runs once, when the time is over and no won chest waits to be taken.</param>
    public void SetEvent(GameEventModel model, Action atEnd)
    {
        int secondsLeft = EventClock.SecondsLeft(model);
        endsAt = World.Current.Clock.SteadySeconds + secondsLeft;
        completed = () =>
        {
            if (!new GameEventsState(State.Player).IsEventCompleteAllLevel(model))
                atEnd();
        };
        Show(secondsLeft);
    }

    protected override void OnUpdate()
    {
        int left = (int)Math.Ceiling(endsAt - World.Current.Clock.SteadySeconds);
        if (completed is null || left == shown)
            return;
        Show(left);
        if (left > 0)
            return;
        Action atEnd = completed;
        completed = null;
        atEnd();
    }

    /// <summary>Without a clock when a won chest waits beyond the end.</summary>
    private void Show(int left)
    {
        shown = left;
        m_label.Node.Parent!.Object.SetActive(left > 0);
        m_label.Text = TimeText.GetTime(Math.Max(left, 0));
    }
}
