namespace Quarrowfall.Engine.Ui;

/// <summary>Toggles of which only one is on at a time. Switching one on first switches the other off, with its event, then runs the event of the new one.</summary>
public sealed class ToggleGroup : Component
{
    private bool isSwitching;

    internal List<Toggle> Toggles { get; } = [];

    /// <summary>The active toggle that is on.</summary>
    public Toggle? Selected => Toggles.Find(static toggle => toggle.IsOn);

    internal bool MustKeep(Toggle toggle) => toggle.IsActive && IsActive && !isSwitching;

    internal void SwitchOthersOff(Toggle chosen)
    {
        isSwitching = true;
        try
        {
            for (int i = Toggles.Count - 1; i >= 0; i--)
                if (i < Toggles.Count && Toggles[i] != chosen)
                    Toggles[i].IsOn = false;
        }
        finally
        {
            isSwitching = false;
        }
    }
}
