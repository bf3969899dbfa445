namespace MatchGame;

/// <summary>Shows two elements changing places, or one moving into an empty cell.</summary>
public class SwapGameElementsTask : TaskBase
{
    private readonly Func<SwapEffect, SwapEffect> configure;

    public SwapGameElementsTask(GameElementBaseView from, GameElementBaseView to) =>
        configure = effect => effect.Configuration(from.Node, to.Node);

    public SwapGameElementsTask(GameElementBaseView from, Vector3 toPosition) =>
        configure = effect => effect.Configuration(from.Node, toPosition with { Z = 0 });

    protected virtual string Sound => "SwapGameElementSound";

    protected virtual SwapEffect CreateEffect() => GameControllerBase.EffectManager.GetEffect<SwapEffect>();

    public override void Run()
    {
        OnTaskStart?.Invoke();
        m_currentEffect = configure(CreateEffect());
        m_currentEffect.Play(Report);
        SoundsAdapter.PlaySound(Sound);
    }
}
