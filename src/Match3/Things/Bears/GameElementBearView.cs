namespace MatchGame;

/// <summary>A bear that something holds. Once nothing does, it grows wings and flies to its target.</summary>
public sealed class GameElementBearView : GameElementBaseView
{
    protected override KillGameElementTaskType FlightType => KillGameElementTaskType.FlyToTargetBear;
}
