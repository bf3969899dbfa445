namespace MatchGame;

/// <summary>A life is lost: try again, or go back to the town.</summary>
public sealed class LostLiveWindow : Component
{
    [Setting] private LumoUISimpleButton m_replayButton = null!;
    [Setting] private LumoUISimpleButton m_closeButton = null!;

    /// <summary>One for each life that a player can have.</summary>
    [Setting] private SceneObject[] m_hearts = [];

    private int shownLives;
    private Action<bool> answer = static _ => { };

    /// <param name="answer">Hears whether the player tries again.</param>
    public static void Ask(Action<bool> answer)
    {
        const string name = "LostLiveWindow";
        DialogsManager.GetWindowReference<LostLiveWindow>(name)!.answer = answer;
        DialogsManager.GetWindowFSMLumoUI(name).Show();
    }

    protected override void OnCreated()
    {
        m_closeButton.NotFsmAction = () => answer(false);
        m_replayButton.NotFsmAction = () =>
        {
            // With the last life at stake, a little help is offered.
            if (SaveDataAtapter.GetGameLife() > 1 || !Match3UseIntroBonusOnReplayWindow.HasOffer)
            {
                answer(true);
                return;
            }
            DialogAdapter.Find<Match3UseIntroBonusOnReplayWindow>(DialogAdapter.ReplayOfferWindow).InitializeWindow(() => answer(true));
            DialogAdapter.Show(DialogAdapter.ReplayOfferWindow);
        };
    }

    protected override void OnEnabled() => ShowLives();

    /// <summary>One may come back while the player still thinks about it.</summary>
    protected override void OnUpdate()
    {
        if (SaveDataAtapter.GetGameLife() != shownLives)
            ShowLives();
    }

    private void ShowLives()
    {
        int lives = shownLives = SaveDataAtapter.GetGameLife();
        for (int i = 0; i < m_hearts.Length; i++)
            m_hearts[i].SetActive(i < lives);
        m_replayButton.Object.SetActive(lives > 0);
    }
}
