namespace MatchGame;

/// <summary>One or two elements give a short nudge toward the point halfway between them: the answer to the finger before a swap, and the refusal after one.</summary>
/// <param name="second">The other element's cell, or an empty one.</param>
public sealed class ShakeGameElementsTask(GameElementBaseView first, CellView second, CurveMoveLocalEffectActionSettings settings) : TaskBase
{
    private readonly Node[] items = second.IsCellEmpty ? [first.Node] : [first.Node, second.ElementView.Node];
    private readonly Vector3 toPosition = (second.IsCellEmpty ? second.Node : second.ElementView.Node).WorldPosition;
    private CurveMoveLocalEffectAction? m_shakeEffect;

    public override void Run()
    {
        Log.Info($"Task with id:{ID} started");
        m_shakeEffect = new(settings, items, (items[0].WorldPosition + toPosition) / 2);
        GameControllerBase.EffectManager.Play(m_shakeEffect, Report);
    }

    public override void ForceStop() => m_shakeEffect?.Stop(EStopMode.Immediate);
}
