namespace MatchGame;

/// <summary>Shows a fox hopping into the next cell, in exchange with what was there.</summary>
public sealed class MoveFoxElementsTask : SwapGameElementsTask
{
    public MoveFoxElementsTask(GameElementFoxView fox, GameElementBaseView other) : base(fox, other)
    {
    }

    public MoveFoxElementsTask(GameElementFoxView fox, Vector3 toPosition) : base(fox, toPosition)
    {
    }

    protected override string Sound => "snowman";

    protected override SwapEffect CreateEffect() => GameControllerBase.EffectManager.GetEffect<MoveFoxEffect>();
}
