namespace Quarrowfall.Town.Ui.Lives;

/// <summary>Says that all lives are there, or how long they don't count.</summary>
public sealed class HealthCompleteWindow : Component
{
    public const string WindowName = nameof(HealthCompleteWindow);

    [Setting] private Label title = null!;

    protected override void OnUpdate()
    {
        EnergyState energy = State.Player.Energy;
        string text = energy.IsEnergyInfinity
            ? string.Format(Localization.Translate("infinity_health"), energy.InfinitySecond)
            : Localization.Translate("win_health_restored");
        if (title.Text != text)
            title.Text = text;
    }
}
