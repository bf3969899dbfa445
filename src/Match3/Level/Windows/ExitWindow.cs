namespace MatchGame;

/// <summary>The pause menu of a level: leave or replay. Once a turn was made, both cost the life that the level took.</summary>
public sealed class ExitWindow : Component
{
    [Setting] private Label m_text = null!;
    [Setting] private Image m_picture = null!;
    [Setting] private Sprite m_pictureOfLife = null!;
    [Setting] private Sprite m_pictureOfTown = null!;
    [Setting] private LumoUISimpleButton m_exitButton = null!;
    [Setting] private LumoUISimpleButton m_replayButton = null!;
    [Setting] private SceneObject m_notEnoughtLifes = null!;

    private static bool IsLifeAtStake => GameControllerBase.Instance.HasTakenLife;

    protected override void OnCreated()
    {
        m_exitButton.NotFsmAction = () => Go(static () =>
        {
            if (IsLifeAtStake)
                LevelExit.LeaveAndPay();
            else
                LevelExit.LeaveFromStart();
        });
        m_replayButton.NotFsmAction = () => Go(static () =>
        {
            if (IsLifeAtStake)
            {
                GameControllerBase.Instance.DecrementPlayerEnergy();
                GameControllerBase.Instance.SendLevelResult();
            }
            BoardScene.Current.RestartMatchGame();
        });
    }

    protected override void OnEnabled()
    {
        bool hasLives = !IsLifeAtStake || SaveDataAtapter.GetGameLife() > 0;
        m_picture.Sprite = IsLifeAtStake ? m_pictureOfLife : m_pictureOfTown;
        m_text.Term = IsLifeAtStake ? "match3.exit.text_life" : "match3.exit.text_free";
        m_replayButton.Object.SetActive(hasLives && (LevelExit.IsFreeToLeave || GameControllerBase.Instance.IsZeroTurn));
        m_notEnoughtLifes.SetActive(!hasLives);
    }

    private static void Go(Action action)
    {
        GameControllerBase.MatchHelperController.Pause(stopEffect: true);
        StarBonusController.StopEffectOnStarts();
        action();
    }
}
