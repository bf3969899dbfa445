namespace MatchGame;

/// <summary>A light star flies from its dead element to the target that counts light stars. The board doesn't wait for it.</summary>
public sealed class MoveObjectFromLampToTargetsTask(LightStarView lampObject, TargetController.TargetType targetType) : TaskBase
{
    /// <summary>The statistics key of light stars.</summary>
    public const string Key = nameof(TargetBase.Type.LightStar);

    public override void Run()
    {
        m_taskCompleted = true;
        Report();
        GameControllerBase.TargetController.UpdateLogicStateTargets(Key);

        // Out of the element that is about to go.
        Node element = lampObject.Node.Parent!;
        if (element != null && element.Parent != null)
        {
            lampObject.Node.SetParent(element.Parent);
            lampObject.Node.LocalScale = Vector3.One;
        }
        Node counter = GameControllerBase.TargetController.GetTargetTransform(targetType);
        m_currentEffect = FlightToTarget.Start("FlyEffect-Element", lampObject.Node, counter, Key, Key, lampObject.Object.Destroy);
        OnTaskCompleted?.Invoke();
    }
}
