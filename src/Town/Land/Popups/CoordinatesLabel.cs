namespace Quarrowfall.Town.Land.Popups;

/// <summary>The numbers of a cell, for developers.</summary>
public sealed class CoordinatesLabel : Popup
{
    [Setting] private Label text = null!;

    protected override int Order => PopupOrder.Placing;

    public void SetText(string shown) => text.Text = shown;
}
