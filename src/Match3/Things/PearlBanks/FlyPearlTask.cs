namespace MatchGame;

/// <summary>A pearl leaves its shell and flies to the target that counts pearls. The board doesn't wait for it.</summary>
public sealed class FlyPearlTask(GameElementPearlBankView _bankView, Node target) : KillGameElementTask
{
    private readonly string _key = _bankView.PearlBankModel.StatisticsKey;

    public override void Run()
    {
        TargetController targets = GameControllerBase.TargetController;
        targets.UpdateLogicStateTargets(_key);
        if (_bankView == null)
        {
            // The same blast has broken the shell already: its pearl counts at once.
            targets.UpdateViewStateTargets(_key);
            Complete();
            return;
        }
        SceneObject pearl = _bankView.TakePearl();
        m_currentEffect = FlightToTarget.Start("FlyEffect-Pearl", pearl.Node, target, _key, _key, pearl.Destroy);
        GameControllerBase.EffectController.Show("pearlbank_open", _bankView.Node.WorldPosition);
        GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Hit").Configurate([_bankView.Node]).Play();
        SoundsAdapter.PlaySound("pearlTouch");
        Complete();
    }
}
