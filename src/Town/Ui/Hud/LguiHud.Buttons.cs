using Citizens;
using Quarrowfall.Player.Reports;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land.Roads;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.Mails;
using Quarrowfall.Town.Ui.Leaderboards;
using Quarrowfall.Town.Ui.Lives;
using Tutorials;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>The buttons and counters of the town's screen.</summary>
public sealed partial class LguiHud
{
    private const int LastLevelWithoutDust = 5, SparksOfArrival = 6;

    // A counter is touched anywhere; what flies to the player flies to its icon.
    [Setting] public LumoUISimpleButton m_LifeAreaButton = null!;
    [Setting] public LumoUISimpleButton m_CoinsAreaButton = null!;
    [Setting] public LumoUISimpleButton m_DustAreaButton = null!;
    [Setting] public SceneObject m_QuestStars = null!;
    [Setting] public SceneObject m_PrestigeProgress = null!;
    [Setting] private SceneObject m_RankBadge = null!;
    [Setting] public SceneObject m_TownName = null!;

    /// <summary>Behind the name, where that stands alone.</summary>
    [Setting] private SceneObject m_NamePlate = null!;

    [Setting] public LumoUISimpleButton m_QuestsButton = null!;
    [Setting] public LumoUISimpleButton m_PuzzleButton = null!;
    [Setting] public LumoUISimpleButton m_BuildingsStoreButton = null!;
    [Setting] public LumoUISimpleButton m_SettingsButton = null!;
    [Setting] public LumoUISimpleButton m_BackToHomeButton = null!;

    /// <summary>There while mails wait.</summary>
    [Setting] private LumoUISimpleButton m_MailsButton = null!;

    [Setting] private EventButton[] m_EventButtons = [];

    /// <summary>There while somebody has a list of what has to be done in the town.</summary>
    [Setting] private LumoUISimpleButton m_ToDoListButton = null!;

    /// <summary>Lead to offers that the player can buy for pocket money.</summary>
    [Setting] private IAPHudButton[] m_OfferButtons = [];

    /// <summary>Leads to all events, when there are several.</summary>
    [Setting] private LumoUISimpleButton m_eventsCollectionButton = null!;

    /// <summary>The way to other towns.</summary>
    [Setting] public LumoUISimpleButton m_LeaderboardsButton = null!;

    /// <summary>Whose town it is, during a visit to a friend.</summary>
    [Setting] private Avatar m_Avatar = null!;

    /// <summary>How much of the chapter's picture the player has, and the sign that it is whole.</summary>
    [Setting] private Label m_PuzzleProgressLabel = null!;
    [Setting] private SceneObject m_PuzzleCompleteIcon = null!;

    /// <summary>The number of the level that the quests button leads to.</summary>
    [Setting] private Label m_LevelNumber = null!;

    /// <summary>Over it: what the button does.</summary>
    [Setting] private Label m_PlayText = null!;

    /// <summary>Sparks where something arrives that the player has got.</summary>
    [Setting] private ParticleSystem m_Arrival = null!;

    /// <summary>Seconds for which the counters stay when they have come alone.</summary>
    [Setting] public float m_CoinsIndicatorAnimationTime = 1.8f;

    /// <summary>The elements that leave one by one, and where.</summary>
    private (SceneObject Element, HudSide Side)[] Sliding =>
    [
        (m_PuzzleButton.Object, HudSide.Left), (m_BuildingsStoreButton.Object, HudSide.Left), (m_BackToHomeButton.Object, HudSide.Left),
        (m_SettingsButton.Object, HudSide.Right), (m_LeaderboardsButton.Object, HudSide.Right), (m_MailsButton.Object, HudSide.Right), (m_QuestsButton.Object, HudSide.Right),
        (m_ToDoListButton.Node.Parent!.Object, HudSide.Left),
        (m_eventsCollectionButton.Object, HudSide.Left),
        .. m_EventButtons.Select(static button => (button.Object, HudSide.Left)),
        .. m_OfferButtons.Select(static button => (button.Object, HudSide.Right)),
    ];

    private LumoUISimpleButton[] Buttons =>
        [m_LifeAreaButton, m_CoinsAreaButton, m_DustAreaButton, .. Sliding.Select(static part => part.Element.GetInChildren<LumoUISimpleButton>(includeInactive: true)!)];

    /// <summary>Those that lead nowhere in this edition.</summary>
    private readonly HashSet<LumoUISimpleButton> dead = [];

    /// <summary>Lets the buttons take clicks or not; some may keep theirs when the others lose it.</summary>
    public void SwitchHUDButtons(bool enabled, params ReadOnlySpan<Image> touchAllowedWidgets)
    {
        enabled &= !makesWay;
        foreach (LumoUISimpleButton button in Buttons)
            button.AttachedButton.Enabled = enabled && !dead.Contains(button);
        if (enabled)
            return;
        foreach (Image allowed in touchAllowedWidgets)
            if (allowed.Get<Button>() is { } button)
                button.Enabled = true;
    }

    /// <summary>The town's road into a level. What the player has earned comes first.</summary>
    public void PlayQuests()
    {
        StopMapInteractions();
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        if (story.Phase == StoryPhase.RewardWaits)
        {
            story.QuestObjectsManager.TakeReward();
            return;
        }
        if (story.Phase == StoryPhase.ChestWaits)
        {
            ShowWindow(PuzzleWindowLGUI.WindowName);
            return;
        }
        if (State.Player.Energy.IsEnergyOver)
        {
            ShowWindow(LifesLumoUI.WindowName);
            return;
        }
        Services.Quests.StartFirstPossibleMatch3Level();
    }

    /// <summary>Where a reward flies to, and the part of the screen that comes for it.</summary>
    private (Node Place, string? Part) TargetOf(RewardName reward) => reward switch
    {
        RewardName.coin => (IconOf(m_CoinsAreaButton), HudPart.Counters),
        RewardName.dust => (IconOf(m_DustAreaButton), HudPart.AllCounters),
        RewardName.heart or RewardName.heart_infinite => (IconOf(m_LifeAreaButton), HudPart.AllCounters),
        RewardName.decoration => (m_BuildingsStoreButton.Node, HudPart.Shop),
        RewardName.Presige => (m_PrestigeProgress.Node, HudPart.Prestige),
        RewardName.BuildingScroll or RewardName.DailyBonusScroll => (FlyingPrize.Sky, null),
        _ => (m_QuestsButton.Node, HudPart.Play),
    };

    private static Node IconOf(LumoUISimpleButton counter) => counter.Object.Find("icon")!.Node;

    /// <summary>What comes and goes with the days: each event that is on gets a button, as far as there are buttons, and so do the offers. To the New Year's feast leads a sleigh in the town.</summary>
    internal void UpdateEvents()
    {
        GameEventModel[] events = State.Current.IsAlien ? [] : [.. GameQuestsSingleton.Instance.QuestsManager.Events.ActualEvent.Where(static active => active.Type == GameEventType.Casual)];
        for (int i = 0; i < m_EventButtons.Length; i++)
            m_EventButtons[i].Show(events.ElementAtOrDefault(i));
        m_eventsCollectionButton.Object.SetActive(events.Length > 1);
        Array.ForEach(m_OfferButtons, static button => button.Refresh());
    }

    /// <summary>Shows how far the story is.</summary>
    public void UpdateQuestUI()
    {
        StoryPhase phase = GameQuestsSingleton.Instance.QuestsManager.Phase;
        m_PlayText.Term = phase switch
        {
            StoryPhase.RewardWaits => "reward_take",
            StoryPhase.ChestWaits => "puzzle_dig",
            _ => "hud_play",
        };
        m_LevelNumber.Object.SetActive(phase is not (StoryPhase.RewardWaits or StoryPhase.ChestWaits));
        m_LevelNumber.OnTranslating = static text => string.Format(text, Services.Quests.GetFirstUncompletedLevel());
        m_LevelNumber.Term = Services.Quests.AreLevelsComplete ? "finisher_title" : "hud_level";
        m_PuzzleButton.Object.SetActive(GameQuestsSingleton.Instance.QuestsManager.HasPuzzleReward && Tutorial.IsTutorialPlayed(Tutorial.Type.Puzzle));
        ShowPieces();
    }

    /// <summary>Shows how much of the chapter's picture is there.</summary>
    /// <param name="flying">Pieces that the player has but doesn't see there yet.</param>
    internal void ShowPieces(int flying = 0)
    {
        GameQuestsManager quests = GameQuestsSingleton.Instance.QuestsManager;
        int done = quests.GetCompleteQuestPieces(withPuzzle: true) - flying, all = quests.GetMaxQuestPieces(withPuzzle: true);
        m_PuzzleProgressLabel.Text = $"{done}/{all}";
        m_PuzzleProgressLabel.Object.SetActive(done < all);
        m_PuzzleCompleteIcon.SetActive(done >= all);
    }

    public void UpdateMailsButton() => m_MailsButton.Object.SetActive(!State.Current.IsAlien && new GameMails(State.Player).IsHaveMails);

    /// <summary>Where there are only friends, the boards come with the shop: then the player has something to show them.</summary>
    private void UpdateBoardsButton() =>
        m_LeaderboardsButton.Object.SetActive(!State.Current.IsAlien && (Services.Server.IsThere || Tutorial.IsTutorialPlayed(Tutorial.Type.Decoration)));

    /// <summary>Lets go of whatever the player has selected or in the hand, ends his look into the dark, and silences who speaks; a window is coming.</summary>
    public static void StopMapInteractions()
    {
        Map.Instance!.Get<SpecialCitizensController>()!.MuteTalkingCitizen();
        Map.Instance.LetGo();
        Map.Instance.mapPanZoom.StopFollowing();
    }

    private void InitButtons()
    {
        Lead(m_LifeAreaButton, static () => State.Player.Energy.IsEnergyFull ? HealthCompleteWindow.WindowName : LifesLumoUI.WindowName);
        Lead(m_CoinsAreaButton, static () => CoinsLumoUI.WindowName, Services.Publisher.IsThere);
        Lead(m_DustAreaButton, static () => MagicDustLumoUI.WindowName);
        Lead(m_PuzzleButton, static () => PuzzleWindowLGUI.WindowName);
        Lead(m_BuildingsStoreButton, static () => DecorationsWindow.WindowName);
        Lead(m_SettingsButton, static () => "SarvikSettingsWindow");
        Lead(m_eventsCollectionButton, static () => EventsCollectionLumoUI.WindowName);
        Lead(m_MailsButton, static () => MailsWindow.WindowName);
        Lead(m_LeaderboardsButton, static () => LeaderboardWindow.WindowName);
        m_QuestsButton.NotFsmAction = PlayQuests;
        MapObjectIcon.Show(m_BackToHomeButton.Object.Find("icon")!.Get<Image>()!, MapObjectsController.FindObject(MapRoadPathFinder.Home)!);
        m_BackToHomeButton.NotFsmAction = () =>
        {
            CityReports.Window("Leaderboard", "home");
            Visits.SwitchToPlayer();
        };
    }

    /// <summary>What a player sees in the own town and in another's.</summary>
    private void SetUpButtons(bool isAlien)
    {
        LumoUISimpleBase.SetActiveButtons(!isAlien, m_LifeAreaButton, m_CoinsAreaButton, m_SettingsButton, m_QuestsButton, m_PuzzleButton);
        m_QuestStars.SetActive(!isAlien);
        m_PrestigeProgress.SetActive(!isAlien);
        m_RankBadge.SetActive(!isAlien);
        m_NamePlate.SetActive(isAlien);
        m_TownName.Get<Label>()!.Align = isAlien ? TextAlign.Center : TextAlign.Left;

        // Only the own town can be named.
        m_TownName.GetInParents<Button>()!.Enabled = !isAlien;

        m_DustAreaButton.Object.SetActive(ShowDustArea(isAlien));
        m_BuildingsStoreButton.Object.SetActive(!isAlien && Tutorial.IsTutorialPlayed(Tutorial.Type.Decoration));
        m_BackToHomeButton.Object.SetActive(isAlien);
        m_Avatar.Object.SetActive(State.Current.Friend is not null);
        if (State.Current.Friend is { } friend)
            m_Avatar.Show(friend);
        UpdateMailsButton();
        UpdateBoardsButton();
        UpdateEvents();
        if (!isAlien)
            UpdateQuestUI();
    }

    private void Lead(LumoUISimpleButton button, Func<string> window, bool isOpen = true)
    {
        button.NotFsmAction = () =>
        {
            StopMapInteractions();
            ShowWindow(window());
        };

        // Where nothing more is to be had, no plus and no click promises it.
        if (isOpen && DialogsManager.HasWindow(window()))
            return;
        button.Object.Find("plus")?.SetActive(false);
        button.AttachedButton.Enabled = false;
        dead.Add(button);
    }

    private static void ShowWindow(string name)
    {
        if (DialogsManager.HasWindow(name))
            DialogsManager.GetWindowFSMLumoUI(name).Show();
    }
}
