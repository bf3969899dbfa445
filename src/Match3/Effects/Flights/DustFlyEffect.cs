/*
 * Shows a copy of the dust prefab at each start point and hands the copies to one FlyEffect, whose
 * end is also this effect's end; Configuration has to set the points and the target before Play.
 */
namespace Quarrowfall.Match3.Effects.Flights;

/// <summary>Pieces of dust fly from some points to one.</summary>
public sealed class DustFlyEffect : BaseEffect
{
    [Setting] public SceneObject m_dustPrefab = null!;
    [Setting] public FlyEffect m_flyEffect = null!;

    private Action? onReach;
    private Vector3 target;
    private Vector3[] positions = [];

    /// <param name="onReachTarget">Called for each piece that arrives.</param>
    public DustFlyEffect Configuration(Action? onReachTarget, Vector3 to, Vector3[] from)
    {
        (onReach, target, positions) = (onReachTarget, to, from);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        Node[] pieces = [.. positions.Select(position => Show(m_dustPrefab, position, _manager.m_effectsTopRoot).Node)];
        GetEffect(m_flyEffect).Configuration(piece =>
        {
            // FlyEffect has already let go of the piece's followers, so only the piece goes back
            // here.
            TakeBack(piece.Object);
            onReach?.Invoke();
        }, target, pieces).Play(effectFinished);
    }
}
