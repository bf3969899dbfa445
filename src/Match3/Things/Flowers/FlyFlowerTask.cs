namespace MatchGame;

/// <summary>A flower opens its last petal and flies to the target that counts flowers. The board goes on when it sets out.</summary>
public sealed class FlyFlowerTask(GameElementFlowerView flower, Node target, string key) : KillGameElementTask
{
    /// <summary>Seconds in which the flower is to be seen in full bloom.</summary>
    private const float Bloom = 0.4f;

    public override void Run()
    {
        OnTaskStart?.Invoke();
        GameControllerBase.TargetController.UpdateLogicStateTargets(key);
        flower.StopElasticMove(isForce: true);
        flower.OpenPetal(flower.m_petals.Length);
        GameControllerBase.EffectController.Show("flower_pick", flower.Node.WorldPosition);
        SoundsAdapter.PlaySound("Destroy Flower");
        GameControllerBase.EffectManager.Delay(Bloom, () =>
        {
            m_currentEffect = FlightToTarget.Start("FlyEffect-Flower", flower.Node, target, key, key, flower.DestroyGameObject);
            Complete();
        });
    }
}
