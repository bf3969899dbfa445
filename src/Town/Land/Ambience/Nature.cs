namespace Quarrowfall.Town.Land.Ambience;

/// <summary>
/// Brings what lives in the town and over it by itself. Like the houses it is there for one stay: the town is left for each level, and that ends all that moves.
/// So each stay begins like the first one, and nothing has to remember where it was or to begin again.
/// </summary>
public sealed class Nature : Component
{
    [Setting] private SceneObject template = null!;

    private SceneObject living = null!;

    protected override void OnEnabled() => living = template.Clone(Node);

    protected override void OnDisabled() => living.Destroy();
}
