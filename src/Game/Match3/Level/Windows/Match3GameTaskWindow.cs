namespace MatchGame;

/// <summary>The first thing that the player sees of a level: what to do in it, and the boosters that can be taken along.</summary>
public sealed class Match3GameTaskWindow : Match3GameFormattersWindow
{
    [Setting] private Label m_title = null!;
    [Setting] private LumoUISimpleButton m_okBtn = null!;
    [Setting] private LumoUISimpleButton m_closeBtn = null!;

    /// <summary>One for each starting booster, in their order.</summary>
    [Setting] private Match3StartingBonusItemView[] m_IntroductoryBonuses = [];

    /// <summary>Everything about boosters; a level may have none.</summary>
    [Setting] private SceneObject m_boosterArea = null!;

    /// <summary>The window's frame, which is lower without boosters.</summary>
    [Setting] private Node m_box = null!;
    [Setting] private float m_heightWithBoosters = 560;
    [Setting] private float m_heightWithout = 400;

    /// <summary>Prepares the window for the level that was just loaded.</summary>
    public void InitializeWindow(Action onOk)
    {
        m_title.Text = string.Format(Localization.Translate("match3.start.title"), GameController.MatchParams?.Number);
        ShowTargets();
        m_okBtn.NotFsmAction = () =>
        {
            SetChosenIntroductoryBonuses();
            onOk();
        };
        bool hasBoosters = m_IntroductoryBonuses.Any(static slot => slot.IsAllowed);
        m_boosterArea.SetActive(hasBoosters);
        m_box.Rect!.Height = hasBoosters ? m_heightWithBoosters : m_heightWithout;

        // A booster that the player has just accepted for another try.
        IntroductoryBonusesController boosters = GameControllerBase.IntroductoryBonusesController;
        if (boosters.ApplyMostEffectiveBonus)
            m_IntroductoryBonuses.First(slot => slot.BonusType == boosters.MostEffectiveBonus).Choose();
        boosters.SetUsingMostEffectiveBonus(false);
    }

    protected override void OnCreated() => m_closeBtn.NotFsmAction = LevelExit.LeaveFromStart;

    private void SetChosenIntroductoryBonuses()
    {
        bool[] chosen = [.. m_IntroductoryBonuses.Select(static slot => slot.TakeChoice())];
        GameControllerBase.IntroductoryBonusesController.SetBonuses(chosen[0], chosen[1], chosen[2]);
    }
}
