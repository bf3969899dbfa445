/*
 * Fills the window from the map's selected object each time the component is enabled, then
 * refreshes the remaining work time on each update. The selection is read once into a field that
 * the updates and the speed-up button share, so an object must be selected before the window is
 * enabled. Texts, icon and road state stay as they were until the next enabling; only the speed-up
 * block follows the clock.
 */
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Roads;

namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>Tells about the selected thing of the town, and how far the work on it is.</summary>
public sealed class BuildInformationLUI : Component
{
    public const string WindowName = "BuildingInfoWindow";

    [Setting] private Label Title = null!;
    [Setting] private Label Description = null!;
    [Setting] private Image Icon = null!;
    [Setting] private SceneObject PrestigeBadge = null!;
    [Setting] private Label PrestigePoints = null!;

    // Only for a building that needs a road.
    [Setting] private SceneObject _roadConnectRoot = null!;
    [Setting] private SceneObject _mainBuildRoot = null!;
    [Setting] private SceneObject _rootCompleteConnect = null!;
    [Setting] private SceneObject _rootWaitConnect = null!;
    [Setting] private Label _roadConnectDescriptionText = null!;

    // Only while somebody works on it.
    [Setting] private SceneObject SpeedUpContent = null!;
    [Setting] private Label TimeLeftValue = null!;
    [Setting] private Slider TimeLeftSlide = null!;
    [Setting] private Label SpeedUpCoins = null!;
    [Setting] private LumoUISimpleButton SpeedUpButton = null!;

    private MapObject building = null!;

    /// <summary>
    /// Set once, but the field is read at the click, so the button acts on whatever was selected at
    /// the last enabling.
    /// </summary>
    protected override void OnCreated() => SpeedUpButton.NotFsmAction = () =>
    {
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        BottomPanelController.SpeedUp(building);
    };

    protected override void OnEnabled()
    {
        building = Map.Instance!.MapObjectsController.SelectedObject!;
        // During an upgrade the icon already shows the level being built, so a next level must
        // exist then.
        MapObjectLevel shown = building.Upgrade.Upgrading ? building.GetNextLevel()! : building.CurrentLevel;
        Title.Term = building.NameTerm;
        Description.Term = building.DescriptionTerm;
        MapObjectIcon.Show(Icon, building, shown.level);
        PrestigeBadge.SetActive(building.CurrentLevel.Prestige > 0);
        PrestigePoints.Text = $"{building.Prestige}";
        InitializeRoadConnectUi();
        OnUpdate();
    }

    private void InitializeRoadConnectUi()
    {
        bool isHome = building.identifier == MapRoadPathFinder.Home, isConnected = building.Connectable.IsConnected;
        _roadConnectRoot.SetActive(building.isNeedRoadConnect && building.CurrentLevel.Prestige > 0 && building.Map.HighestLevelOf(MapRoadPathFinder.Home) > 0);
        _mainBuildRoot.SetActive(isHome);
        _rootCompleteConnect.SetActive(!isHome && isConnected);
        _rootWaitConnect.SetActive(!isHome && !isConnected);
        // Home takes precedence over the connection: it gets the guest_house text even when
        // connected.
        _roadConnectDescriptionText.Term = $"hud_info_window_connect_{(isHome ? "guest_house" : isConnected ? "road_complete" : "road_waited")}";
    }

    /// <summary>Who waits here until the work is done has nothing left to hurry.</summary>
    protected override void OnUpdate()
    {
        // Rounded to whole seconds, so the block disappears once half a second or less is left.
        double now = State.Player.RealTime, left = building != null && building.Upgrade.Upgrading ? Math.Round(building.Upgrade.EndTime - now) : 0;
        SpeedUpContent.SetActive(left > 0);
        if (left <= 0)
            return;
        Upgradeable work = building!.Upgrade;
        TimeLeftValue.Text = TimeText.LeftTimeWithHourToString((float)left);
        // Elapsed share of the work: start 100, end 300 and now 150 give 0.25. The minimum of 1
        // prevents a division by zero.
        TimeLeftSlide.Value = (float)((now - work.StartTime) / Math.Max(work.EndTime - work.StartTime, 1));
        SpeedUpCoins.Text = CountText.Grouped(BottomPanelController.SpeedUpPrice(building).Cost);
    }
}
