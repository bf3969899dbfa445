namespace MatchGame;

/// <summary>Shows a move that was left at the end of a won level: it leaves the counter as a spark and turns an element into a super element.</summary>
/// <param name="element">What stands in the place.</param>
/// <param name="superElement">What grows there.</param>
/// <param name="number">Which of the moves it is, from 0; each is heard a tone higher.</param>
/// <param name="delay">In seconds.</param>
public sealed class SpawnSuperCellOnEndTask(GameElementBaseView element, GameElementBaseView superElement, int number, float delay) : TaskBase
{
    public override void Run() => m_currentLeg = Tween.Leg(superElement, delay).OnComplete(SendSpark).Start();

    /// <summary>A spark that hasn't set out yet stays: the board that it would cross is switched off.</summary>
    public override void ForceStop()
    {
        m_currentLeg?.Stop();
        base.ForceStop();
    }

    private void SendSpark()
    {
        GameControllerBase.Instance.TransformTurn();
        SoundsAdapter.SetStep("MagicTimeMove", number);
        SoundsAdapter.PlaySound("MagicTimeMove");
        m_currentEffect = GameControllerBase.EffectManager.GetEffect<DustFlyEffect>("DustFlyEffect-StarDust")
            .Configuration(null, superElement.Node.WorldPosition, [GameControllerBase.TargetController.GetChipTarget().WorldPosition]);
        m_currentEffect.Play(Grow);
    }

    private void Grow()
    {
        m_currentEffect = GameControllerBase.EffectManager.GetEffect<CreateSuperChip>().Configurations(superElement.Node, [element.Node]);
        m_currentEffect.Play(() =>
        {
            element.DestroyGameObject();
            Report();
        });
    }
}
