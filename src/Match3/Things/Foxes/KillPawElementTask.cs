namespace MatchGame;

/// <summary>A matched paw flies to a fox and gives it a step. The board waits for it, because the fox walks at the end of the turn.</summary>
public sealed class KillPawElementTask(GameElementFoxView _target, GameElementPawView _element, CellView.KillEnemyParams killParams)
    : KillGameElementTask(_target.Node, _element, killParams, key: "")
{
    public override void Run()
    {
        if (m_taskCompleted)
            return;
        m_taskCompleted = true;
        OnTaskStart?.Invoke();
        HideWaitingLightStar();
        _element.StopElasticMove(isForce: true);
        m_currentEffect = GameControllerBase.EffectManager.GetEffect<FlyEffect>("FlyEffect-Element").Configuration(null, _target.Node.WorldPosition, [_element.Node]);
        m_currentEffect.Play(GiveStep);
        SoundsAdapter.PlaySound(_element.m_SoundIDDestroy);
    }

    private void GiveStep()
    {
        _element.DestroyGameObject();
        _target.AddStep();
        GameControllerBase.EffectController.Show("paw_place", _target.Node.WorldPosition);
        GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Hit").Configurate([_target.Node]).Play();
        SoundsAdapter.PlaySound("glass_toy");
        SoundsAdapter.PlayFlyTargetSound(_element.ElementModel.Flight);
        ReportAndComplete();
    }
}
