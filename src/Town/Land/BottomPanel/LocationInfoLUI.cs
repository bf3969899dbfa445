/*
 * Copies the selected location's texts and icon into the window whenever it is enabled.
 */
using Quarrowfall.Town.Land.Locations;

namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>Tells about the dark district into which the player looks.</summary>
public sealed class LocationInfoLUI : Component
{
    public const string WindowName = "LocationInfoWindow";

    [Setting] private Label Title = null!;
    [Setting] private Label Description = null!;
    [Setting] private Image m_IconLgui = null!;

    protected override void OnEnabled()
    {
        // The location must be selected before the window is enabled; a later selection shows only
        // after enabling it again.
        DarknessPart location = Map.Instance!.LocationsManager.SelectedLocation!;
        Title.Term = location.NameTerm;
        Description.Term = location.DescriptionTerm;
        m_IconLgui.Sprite = Resources.Load<Sprite>(location.IconName);
    }
}
