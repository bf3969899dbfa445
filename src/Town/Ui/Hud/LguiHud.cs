using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Locations;
using Quarrowfall.Town.LiveOps.Mails;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>
/// The town's screen: the player's counters, and the ways to everything that isn't in the town itself. It is there whenever nobody on the
/// <see cref="Stage"/> and no window wants it away. What its buttons do, and how it makes way, stands in the other parts.
/// </summary>
public sealed partial class LguiHud : Component
{
    private const string Bubbles = "bubbles";

    [Setting] private TopPanelController m_TopPanelController = null!;
    [Setting] private BottomPanelController m_BottomPanelController = null!;

    /// <summary>Over all windows; the short lines stand there.</summary>
    private SceneObject? m_alertsRoot;

    private readonly Dictionary<string, HudPosition> _hudPos = [];
    private HudElementSmoothSwitcher m_HudElementSmoothSwitcher = null!;

    /// <summary>The one that the town has put on the screen.</summary>
    public static LguiHud? Current { get => Remembered<LguiHud>.Value; private set => Remembered<LguiHud>.Value = value; }

    /// <summary>It is there, or on its way.</summary>
    public bool IsHudShown { get; private set; } = true;
    public bool IsHudMoving { get; private set; }

    /// <summary>Whether magic dust is shown: not before the player has had a use for it.</summary>
    public static bool ShowDustArea(bool isAlien) => !isAlien && (Services.Quests.GetFirstUncompletedLevel() > LastLevelWithoutDust || Services.Quests.AreLevelsComplete);

    /// <summary>The town can be seen, and the story may go on in it.</summary>
    public bool IsActivated { get; private set; }

    /// <summary>The town can be seen again: sets the screen up for it.</summary>
    public void Activate()
    {
        Object.SetActive(true);
        SetUpButtons(State.Current.IsAlien);
        IsActivated = true;
    }

    /// <summary>Slides everything in or out. Nobody else does.</summary>
    private IEnumerator<Wait> SmoothSwitchAllHUDButtons(bool enabled)
    {
        if (enabled)
        {
            UpdateBoardsButton();
            UpdateEvents();
        }
        if (!makesWay)
            foreach ((SceneObject element, HudSide side) in Sliding)
                Run(m_HudElementSmoothSwitcher.SmoothlySwitchHudElement(element, side));
        m_TopPanelController.SwitchStatePanel();
        IsHudShown = enabled;
        IsHudMoving = true;
        ResizeBubbles();
        SwitchHUDButtons(false);
        OfferDeeds();
        yield return Wait.Seconds(HudElementSmoothSwitcher.SlideTime / 2);

        // By then they seem to stand in their places, and the player presses them.
        if (enabled)
            SwitchHUDButtons(true);
        yield return Wait.Seconds(HudElementSmoothSwitcher.SlideTime / 2);
        IsHudMoving = false;
        SwitchInformers();
    }

    /// <summary>What floats over the town has shrunk away before the buttons are gone, and grows again if they turn round.</summary>
    private void ResizeBubbles()
    {
        Map town = Map.Instance!;
        Tween.Stop(this, Bubbles);
        Tween.Number(() => town.BubblesSize, size => town.BubblesSize = size, HudElementSmoothSwitcher.SlideTime / 2)
            .To(IsHudShown ? 1 : 0).RealTime().Target(this).Tags(Bubbles).OnComplete(IsHudShown ? null : SwitchInformers).Start();
    }

    private void SwitchInformers()
    {
        Tween.Stop(this, Bubbles);
        Services.Town.SwitchUI(buildingInformers: IsHudShown, drop: true, citizenInformers: IsHudShown);
    }

    /// <summary>Remembers where an element belongs. The first call for a name decides: the element has to stand in its place then.</summary>
    public void CreateHUDPosition(SceneObject element, HudSide side) => _hudPos.TryAdd(element.Name, HudPosition.Of(element, side));

    public float GetHUDPosition(SceneObject element, bool hidePos) =>
        !_hudPos.TryGetValue(element.Name, out HudPosition position) ? 0 : hidePos ? position.OffscreenPos : position.defaultPos;

    /// <summary>While the screen is there: what can be done with what the player has selected, or what he can read about the dark into which he looks. In another's town nothing can be done.</summary>
    private void OfferDeeds()
    {
        MapObject? selected = Map.Instance!.MapObjectsController.SelectedObject;
        DarknessPart? seen = Map.Instance.LocationsManager.SelectedLocation;
        if (IsHudShown && selected != null && !State.Current.IsAlien)
            m_BottomPanelController.CheckButtonsOnBuildingSelected(selected);
        else if (IsHudShown && seen != null)
            m_BottomPanelController.CheckButtonsOnLocationSelected(seen);
        else
            m_BottomPanelController.Hide();
    }

    /// <summary>The button with the first thing that the selected one can become.</summary>
    public Node? GetFirstUpgradeButton() => m_BottomPanelController.FirstForm;

    private void OnLookChanged(DarknessPart? location) => OfferDeeds();

    private void OnSelectionChanged(MapObject? selected) => OfferDeeds();

    /// <summary>Shows a short line over the screen, older ones above it.</summary>
    public void ShowAlert(string term) => ShowAlertTranslate(term);

    /// <param name="term">What to say, or a finished text.</param>
    /// <param name="strs">Put into the text's places.</param>
    public void ShowAlertTranslate(string term, bool translate = true, string[]? strs = null, bool clearOldAlerts = false)
    {
        if (m_alertsRoot == null)
            return;
        string text = translate ? Localization.Translate(term) : term;
        AlertMessage.CreateAlert(strs is null ? text : string.Format(text, strs), m_alertsRoot, clearOldAlerts);
    }

    protected override void OnCreated()
    {
        Current = this;
        GameScreen.Current = this;
        m_HudElementSmoothSwitcher = new(this);
        m_alertsRoot = World.Current.Find("LumoGUI/Canvas/Alerts");
    }

    /// <summary>It begins hidden.</summary>
    protected override void OnStarted()
    {
        m_TopPanelController.Init(this, m_HudElementSmoothSwitcher);
        m_BottomPanelController.Init();
        Map.Instance!.SelectionChanged += OnSelectionChanged;
        Map.Instance.LocationsManager.LookChanged += OnLookChanged;
        DialogsManager.SomeWindowOpened.Add(OnWindowOpened);
        GameQuestsSingleton.Instance.QuestsManager.Changed += UpdateQuestUI;
        GameMails.Changed += UpdateMailsButton;
        InitButtons();
        slide = Run(SmoothSwitchAllHUDButtons(false));
    }

    /// <summary>The town may have been left in the middle of a slide, which then never came to its end.</summary>
    protected override void OnEnabled()
    {
        EscapeKey.BelowWindows.Add(TakeEscape);
        if (!IsHudMoving)
            return;
        IsHudMoving = false;
        SwitchHUDButtons(IsHudShown);
        SwitchInformers();
    }

    protected override void OnDisabled()
    {
        IsActivated = false;

        // It goes with the friend's town; the next one may be the player's own.
        m_Avatar.Object.SetActive(false);
        Tween.Stop(this, Bubbles);
        Stage.Current.Close();
        EscapeKey.BelowWindows.Remove(TakeEscape);
        AlertMessage.DeleteAllAlerts();
    }

    protected override void OnDestroyed()
    {
        if (Map.Instance != null)
        {
            Map.Instance.SelectionChanged -= OnSelectionChanged;
            Map.Instance.LocationsManager.LookChanged -= OnLookChanged;
        }
        DialogsManager.SomeWindowOpened.Remove(OnWindowOpened);
        GameMails.Changed -= UpdateMailsButton;
        if (GameQuestsSingleton.Instance != null)
            GameQuestsSingleton.Instance.QuestsManager.Changed -= UpdateQuestUI;
    }

    /// <summary>From another's town the way out leads home.</summary>
    private bool TakeEscape()
    {
        if (Stage.Current.TakeEscape())
            return true;
        if (!State.Current.IsAlien)
            return false;
        m_BackToHomeButton.AttachedButton.Press();
        return true;
    }

    private static void OnWindowOpened(string name) => AlertMessage.DeleteAllAlerts();
}
