namespace Quarrowfall.Town.Stages;

/// <summary>
/// The player's attention for somebody, or his place among those who wait for it. It ends with the "using" of the routine that asked for it, however
/// that ends; and when the town is left. Then everything is as before.
/// </summary>
public sealed class Turn : IDisposable
{
    private readonly Stage stage;
    private readonly HashSet<string> parts = [];
    private IDisposable? hold;

    internal Turn(Stage stage, Act act, Func<bool>? isTime)
    {
        (this.stage, Act, IsTime) = (stage, act, isTime ?? (static () => true));
        Begin = Wait.Until(() => IsOver || IsOn && GameScreen.Current is { IsMoving: false } screen && screen.IsShown != ClearsScreen);
    }

    public Act Act { get; private set; }

    /// <summary>What it is about, if others may ask for the same.</summary>
    internal string? Matter { get; set; }

    /// <summary>It has come, and not ended yet.</summary>
    public bool IsOn { get; private set; }

    /// <summary>For those who live on when the town is left: they have to ask again.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Goes on when the player's attention is there, and the screen as it is wanted. It can be waited for again after a change.</summary>
    public Wait Begin { get; }

    /// <summary>The town's screen makes way, with everything that floats over things.</summary>
    public bool ClearsScreen { get; set; } = true;

    /// <summary>The player can only watch.</summary>
    public bool CatchesTouches
    {
        get;
        set
        {
            field = value;
            UpdateHold();
        }
    } = true;

    internal Func<bool> IsTime { get; private set; }

    /// <summary>What came alone for this turn.</summary>
    internal IReadOnlyCollection<string> Parts => parts;

    /// <summary>Brings a part of the screen alone. Who yields the answer goes on when it has come.</summary>
    public Wait Bring(string part) => parts.Add(part) ? Wait.Seconds(HudElementSmoothSwitcher.SlideTime) : Wait.Frame;

    public void PutAway(string part) => parts.Remove(part);

    public void Dispose()
    {
        if (!IsOver)
            stage.End(this);
    }

    /// <summary>Somebody wants the same, perhaps sooner.</summary>
    internal void Hurry(Act act, Func<bool>? isTime)
    {
        if (!IsOn && act < Act)
            (Act, IsTime) = (act, isTime ?? (static () => true));
    }

    internal void Enter()
    {
        IsOn = true;
        UpdateHold();
    }

    internal void Leave()
    {
        (IsOn, IsOver) = (false, true);
        UpdateHold();
    }

    private void UpdateHold()
    {
        if (IsOn && CatchesTouches)
        {
            hold ??= TouchLocker.Hold();
            return;
        }
        hold?.Dispose();
        hold = null;
    }
}
