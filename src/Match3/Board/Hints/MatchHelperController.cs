namespace MatchGame;

/// <summary>Shows a move to a player who hasn't made one for a while, again and again until they do.</summary>
public sealed class MatchHelperController : Component
{
    private HintEffect? m_hintEffect;
    private float idleTime;

    /// <summary>Whoever can't move at the moment, has a booster in hand or looks at something else, is shown nothing.</summary>
    public static bool IsPause => SwapElementsController.IsLocked || GameControllerBase.BonusController.IsAnyBonusActive()
        || GameControllerBase.TutorialController.IsActivate || DialogsManager.GetActiveWindow() != null;

    /// <summary>What is moved to show a move is back where it belongs, and the player has time again.</summary>
    public void Stop()
    {
        idleTime = 0;
        if (m_hintEffect != null)
            m_hintEffect.Stop(EStopMode.ForceStart);
        m_hintEffect = null;
    }

    /// <summary>The move that the player is shown; null when there is none.</summary>
    public static PossibleMatch? FindMove()
    {
        PossibleMatchController moves = GameControllerBase.PossibleMatchController;
        return moves.GetPossibleMatch()
            ?? moves.FindNeighbours(ElementType.StarBonus, ElementType.StarBonus)
            ?? moves.FindNeighbours(ElementType.StarBonus, ElementType.Color6);
    }

    protected override void OnUpdate()
    {
        if (IsPause)
        {
            Stop();
            return;
        }
        idleTime += Time.Delta;
        if (idleTime <= GameConfig.ShowMatchHelpetTime)
            return;
        Stop();
        if (FindMove() is { } move)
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
}
