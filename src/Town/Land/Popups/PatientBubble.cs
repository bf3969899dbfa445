namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets somebody or something of the town wear a bubble. It comes when nobody talks and the town's screen is there.</summary>
public abstract class PatientBubble<T> : Component where T : TouchPopup
{
    private Action? tapped;
    private bool isPrepared;

    protected abstract T Bubble { get; }

    protected void Prepare(Action onTap) => (tapped, isPrepared) = (onTap, true);

    /// <summary>There is nothing to tell any more, whether the bubble can be seen at the moment, is still to come or not.</summary>
    public void Withdraw()
    {
        isPrepared = false;
        Bubble.Hide();
    }

    /// <summary>What it has to tell waits until <see cref="OnUpdate"/> runs again.</summary>
    protected void Postpone()
    {
        if (!Bubble.Object.IsActive)
            return;
        Bubble.Hide();
        isPrepared = true;
    }

    protected override void OnUpdate()
    {
        if (!isPrepared || !GameScreen.Current.IsShown)
            return;
        isPrepared = false;
        Bubble.SetCallback(tapped);
        Bubble.Show();
    }
}
