namespace MatchGame;

/// <summary>Shows an element moving into another cell, in exchange with what stands there, if anything does.</summary>
public class SwapGameElementsTask(GameElementBaseView moved, CellView to) : TaskBase
{
    private readonly GameElementBaseView? other = to.ElementView;

    protected virtual string Sound => "SwapGameElementSound";

    protected virtual SwapEffect CreateEffect() => GameControllerBase.EffectManager.GetEffect<SwapEffect>();

    public override void Run()
    {
        OnTaskStart?.Invoke();
        m_currentEffect = other == null
            ? CreateEffect().Configuration(moved.Node, to.Node.WorldPosition with { Z = 0 })
            : CreateEffect().Configuration(moved.Node, other.Node);
        m_currentEffect.Play(Report);
        SoundsAdapter.PlaySound(Sound);
    }
}
