/*
 * Shows the outcome of one hit, after GameElementDiamondView has raised the level in the model.
 * Below Level4 only the picture changes; at Level4 the diamond also leaves by flight or burst.
 */
namespace MatchGame;

/// <summary>A diamond's cage opens further; when it is gone, the diamond flies to its target, or bursts where no target asks for it.</summary>
public sealed class KillDiamondTask(GameElementDiamondView diamond)
    : HitTask(diamond, $"diamond_{diamond.GameElementDiamond.Level}", "crystal")
{
    private const string Key = nameof(ElementType.Diamond);

    /// <summary>
    /// Kept from when the task is made, because another hit may raise the model's level before this
    /// one is shown.
    /// </summary>
    private readonly GameElementDiamond.DiamondLevels _diamondLevel = diamond.GameElementDiamond.Level;

    protected override void ShowResult()
    {
        diamond.SetLevelBackground(_diamondLevel);
        if (_diamondLevel != GameElementDiamond.DiamondLevels.Level4)
            return;
        TargetController targets = GameControllerBase.TargetController;
        targets.TryFindOpenTarget(Key, out TargetController.TargetType slot);
        // The slot alone decides: without an open target, the diamond bursts where it is and no
        // target is updated.
        if (slot == TargetController.TargetType.TargetNone)
        {
            GameControllerBase.EffectController.Show("diamond_burst", diamond.Node.WorldPosition);
            diamond.DestroyGameObject();
            return;
        }
        diamond.StopElasticMove(isForce: true);
        targets.UpdateLogicStateTargets(Key);
        // The flight still needs the diamond's node, so destroying it is handed over as the last
        // step.
        m_currentEffect = FlightToTarget.Start("FlyEffect-Element", diamond.Node, targets.GetTargetTransform(slot), Key, Key, diamond.DestroyGameObject);
    }
}
