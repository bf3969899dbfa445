namespace MatchGame;

/// <summary>Something that only a catcher takes off the board. It flies to the target that asks for it, or drifts away out of its cell.</summary>
public abstract class CaughtElementView : GameElementBaseView
{
    /// <summary>Where it drifts, in cells.</summary>
    protected abstract Vector2 Way { get; }

    protected override void FlyToGoal(CellView.KillEnemyParams request)
    {
        base.FlyToGoal(request);
        if (!KillTask!.IsFlight)
            ReplaceKillTask(new DriftAwayTask(this, Way));
    }
}

public sealed class GameElementWeightView : CaughtElementView
{
    protected override Vector2 Way => -Vector2.UnitY;
}

public sealed class GameElementBallonView : CaughtElementView
{
    protected override Vector2 Way => Vector2.UnitY;
}
