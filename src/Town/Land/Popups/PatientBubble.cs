namespace Quarrowfall.Town.Land.Popups;

/// <summary>Lets somebody or something of the town wear a bubble. It comes when nobody talks and the town's screen is there.</summary>
public abstract class PatientBubble<T> : Component where T : TouchPopup
{
    private Action? tapped;
    private bool isPrepared;

    protected abstract T Bubble { get; }

    protected void Prepare(Action onTap) => (tapped, isPrepared) = (onTap, true);

    /// <summary>There is nothing to tell any more, whether the bubble can be seen at the moment or not.</summary>
    protected void Withdraw()
    {
        isPrepared = false;
        if (Bubble.Object.IsActive)
            Bubble.Hide();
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
