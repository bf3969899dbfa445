namespace MatchGame;

/// <summary>The first thing that the player sees of a level: what to do in it, and the boosters that can be taken along.</summary>
public sealed class Match3GameTaskWindow : Match3GameFormattersWindow
{
    /// <summary>Of each visit to the board.</summary>
    private const int OpeningsWithHint = 3;

    [Setting] private Label m_title = null!;
    [Setting] private LumoUISimpleButton m_okBtn = null!;
    [Setting] private LumoUISimpleButton m_closeBtn = null!;

    /// <summary>One for each starting booster, in their order.</summary>
    [Setting] private Match3StartingBonusItemView[] m_IntroductoryBonuses = [];

    /// <summary>For a level that teaches one of them.</summary>
    [Setting] private Match3IntroBonuses m_boosterLesson = null!;

    /// <summary>Everything about boosters; a level may have none.</summary>
    [Setting] private SceneObject m_boosterArea = null!;

    /// <summary>The window's frame, which is lower without boosters.</summary>
    [Setting] private Node m_box = null!;
    [Setting] private float m_heightWithBoosters = 572;
    [Setting] private float m_heightWithout = 414;

    /// <summary>The play button's: it takes its time, unless the player only comes back from the store.</summary>
    [Setting] private Animator _startButtonAnimator = null!;

    // A bit of advice for players who know the first steps; it isn't there at every start.
    [Setting] private SceneObject m_backGround = null!;
    [Setting] private Node m_rootHints = null!;

    private int openings;
    private bool m_isReapeteWindow;

    /// <summary>The hint that was shown last, also on the board's last visit: none comes twice in a row.</summary>
    private sealed class LastHint
    {
        public int Number = -1;
    }

    /// <summary>Prepares the window for the level that was just loaded.</summary>
    public void InitializeWindow(Action onOk)
    {
        m_title.Text = GameController.Level.Title;
        ShowTargets();
        m_okBtn.NotFsmAction = () =>
        {
            SetChosenIntroductoryBonuses();
            onOk();
        };
        bool hasBoosters = m_IntroductoryBonuses.Any(static slot => slot.IsAllowed);
        m_boosterArea.SetActive(hasBoosters);
        m_box.Rect!.Height = hasBoosters ? m_heightWithBoosters : m_heightWithout;

        Match3StartingBonusItemView? taught = Array.Find(m_IntroductoryBonuses, static slot => GameControllerBase.TutorialController.IsStartingBonusInTutorial(slot.ActivityType));
        if (taught != null)
            m_boosterLesson.Prepare(taught);
        else
            ChooseMostEffective();

        m_isReapeteWindow = false;
        ShowHint(++openings <= OpeningsWithHint && SaveDataAtapter.Player.KnowsFirstSteps && taught == null);
    }

    protected override void OnCreated()
    {
        m_closeBtn.NotFsmAction = static () => GameControllerBase.Instance.OnBackToTownClick();
        Array.ForEach(m_IntroductoryBonuses, slot => slot.Clicked = m_boosterLesson.End);
        WindowAnimationController window = Object.GetInParents<WindowAnimationController>()!;
        window.OnEndShowWindow += () =>
        {
            m_boosterLesson.Begin();
            _startButtonAnimator.SetTrigger(m_isReapeteWindow ? "ShowQuick" : "ShowSlow");
            m_isReapeteWindow = true;
        };
        window.OnStartHideWindow += () =>
        {
            m_boosterLesson.End();
            _startButtonAnimator.SetTrigger("Hide");
        };
    }

    /// <summary>The player has just accepted a booster for another try.</summary>
    private void ChooseMostEffective()
    {
        IntroductoryBonusesController boosters = GameControllerBase.IntroductoryBonusesController;
        if (boosters.ApplyMostEffectiveBonus)
            m_IntroductoryBonuses.First(slot => slot.BonusType == boosters.MostEffectiveBonus).Choose();
        boosters.SetUsingMostEffectiveBonus(false);
    }

    private void ShowHint(bool isShown)
    {
        m_backGround.SetActive(isShown);
        if (!isShown)
            return;
        int count = m_rootHints.ChildCount;
        LastHint last = World.Current.Part<LastHint>();
        last.Number = last.Number < 0 ? Rand.Range(0, count) : (last.Number + Rand.Range(1, count)) % count;
        for (int i = 0; i < count; i++)
            m_rootHints.Child(i).Object.SetActive(i == last.Number);
    }

    private void SetChosenIntroductoryBonuses()
    {
        bool[] chosen = [.. m_IntroductoryBonuses.Select(static slot => slot.TakeChoice())];
        GameControllerBase.IntroductoryBonusesController.SetBonuses(chosen[0], chosen[1], chosen[2]);
    }
}
