namespace MatchGame;

/// <summary>Shows a fox hopping into the next cell, in exchange with what was there.</summary>
public sealed class MoveFoxElementsTask(GameElementFoxView fox, CellView next) : SwapGameElementsTask(fox, next)
{
    protected override string Sound => "snowman";

    protected override SwapEffect CreateEffect() => GameControllerBase.EffectManager.GetEffect<MoveFoxEffect>();
}
