namespace MatchGame;

/// <summary>One or two elements give a short nudge toward the point halfway between them: the answer to the finger before a swap, and the refusal after one.</summary>
public sealed class ShakeGameElementsTask : TaskBase
{
    private readonly Node[] items;
    private readonly Vector3 toPosition;
    private readonly CurveMoveLocalEffectActionSettings m_settings;
    private CurveMoveLocalEffectAction? m_shakeEffect;

    public ShakeGameElementsTask(GameElementBaseView first, GameElementBaseView second, CurveMoveLocalEffectActionSettings settings)
        : this([first.Node, second.Node], second.Node.WorldPosition, settings)
    {
    }

    public ShakeGameElementsTask(GameElementBaseView element, Vector3 emptyCellPosition, CurveMoveLocalEffectActionSettings settings)
        : this([element.Node], emptyCellPosition, settings)
    {
    }

    private ShakeGameElementsTask(Node[] items, Vector3 toPosition, CurveMoveLocalEffectActionSettings settings)
    {
        this.items = items;
        this.toPosition = toPosition;
        m_settings = settings;
    }

    public override void Run()
    {
        Log.Info($"Task with id:{ID} started");
        m_shakeEffect = new(m_settings, items, (items[0].WorldPosition + toPosition) / 2);
        GameControllerBase.EffectManager.Play(m_shakeEffect, Report);
    }

    public override void ForceStop() => m_shakeEffect?.Stop(EStopMode.Immediate);
}
