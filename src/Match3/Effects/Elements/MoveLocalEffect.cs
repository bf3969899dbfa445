namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Pushes objects away from a point and lets them come back, as a wave does that runs over the board.</summary>
public sealed class MoveLocalEffect : BaseEffect
{
    [Setting] public CurveMoveLocalEffectActionSettings m_moveSettings = new();

    private Vector3 center;
    private float power;
    private Node[] targets = [];

    public MoveLocalEffect Configuration(Vector3 target, float strength, Node[] items)
    {
        (center, power, targets) = (target, strength, items);
        return this;
    }

    protected override void OnPlay(Action effectFinished) =>
        Play(new CurveMoveLocalEffectAction(m_moveSettings, targets, center) { Power = power }, effectFinished);
}
