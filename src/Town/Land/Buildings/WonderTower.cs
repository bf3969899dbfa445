namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Hovers: what it stands on moves a little to the side, up and down. While somebody works on it, it keeps still.</summary>
public sealed class WonderTower : Component
{
    /// <summary>In the town's units.</summary>
    private static readonly Vector2 Reach = new(0.1f, 0.08f);

    /// <summary>How far along each way in a second, as an angle.</summary>
    [Setting] private float speed = 1;
    [Setting] private Vector2 direction = Vector2.One;

    private float angle = Chance.Range(0, MathF.Tau);
    private MapObject tower = null!;
    private Vector3 rest;

    protected override void OnCreated()
    {
        tower = Object.GetInParents<MapObject>()!;
        rest = Node.LocalPosition;
    }

    protected override void OnUpdate()
    {
        if (tower.Upgrade.Upgrading)
            return;
        angle = (angle + Time.Delta * speed) % MathF.Tau;
        (float up, float side) = MathF.SinCos(angle);
        Node.LocalPosition = rest + new Vector3(direction * Reach * new Vector2(side, up), 0);
    }
}
