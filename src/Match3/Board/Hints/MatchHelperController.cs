namespace MatchGame;

/// <summary>Shows a move to a player who hasn't made one for a while, again and again until they do.</summary>
public sealed class MatchHelperController : Component
{
    private PossibleMatch? m_possibleMatch;
    private HintEffect? m_hintEffect;
    private float idleTime;
    private bool m_NeedUpdatePossibleMatch;

    public bool IsPause { get; private set; } = true;

    public void Pause()
    {
        IsPause = true;
        StopEffect();
    }

    /// <summary>The board rests, and may offer another move than before.</summary>
    public void Run()
    {
        IsPause = false;
        idleTime = 0;
        m_NeedUpdatePossibleMatch = true;
    }

    /// <summary>The move that the player is shown; null when there is none.</summary>
    public static PossibleMatch? FindMove()
    {
        PossibleMatchController moves = GameControllerBase.PossibleMatchController;
        return moves.GetPossibleMatch()
            ?? moves.FindNeighbours(ElementType.StarBonus, ElementType.StarBonus)
            ?? moves.FindNeighbours(ElementType.StarBonus, ElementType.Color6);
    }

    public void Clear()
    {
        Pause();
        idleTime = 0;
        m_NeedUpdatePossibleMatch = false;
        m_possibleMatch = null;
    }

    protected override void OnUpdate()
    {
        if (IsPause || GameControllerBase.TutorialController.IsActivate)
            return;
        if (idleTime < GameConfig.ShowMatchHelpetTime)
        {
            idleTime += Time.Delta;
            return;
        }
        idleTime = 0;
        StopEffect();
        if (m_NeedUpdatePossibleMatch)
            m_possibleMatch = FindMove();
        m_NeedUpdatePossibleMatch = false;
        if (m_possibleMatch is { } move)
            Show(move);
    }

    private void Show(PossibleMatch move)
    {
        GameElementBaseView moving = move.PossibleCell.ElementView!;
        moving.SwitchMovePreset("default");
        m_hintEffect = GameControllerBase.EffectManager.GetEffect<HintEffect>()
            .Configuration(moving.Node, move.MissingCell.Node.WorldPosition, [.. move.BaseCells.Select(static cell => cell.ElementView!.Node)]);
        m_hintEffect.Play();
    }

    private void StopEffect()
    {
        if (m_hintEffect != null)
            m_hintEffect.Stop(EStopMode.ForceStart);
        m_hintEffect = null;
    }
}
