namespace Quarrowfall.Player.Reports;

/// <summary>Stands on the part of a window that shows and hides, and reports when the player comes and when he closes it.</summary>
public sealed class WindowReport : Component
{
    [Setting] private string group = "";
    [Setting] private Button close = null!;

    protected override void OnCreated() => close.Click.Add(() => CityReports.Window(group, "close"));

    protected override void OnEnabled() => CityReports.Window(group, "enter");
}
