using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>Fades all images and labels below its node together. Sprites of the town that stand in a window aren't reached: their window fades them.</summary>
public sealed class OpacityGroup : Component, IUiScope, ITouchFilter
{
    [Setting] public float Alpha { get; set; } = 1;

    /// <summary>Whether anything below can be touched.</summary>
    [Setting] public bool TakesTouches { get; set; } = true;

    protected internal override void OnEnabled() => Scopes.Join(this);

    protected internal override void OnDisabled() => Scopes.Leave(this);

    void IUiScope.Narrow(ref Surroundings surroundings) => surroundings.Opacity *= Alpha;

    bool ITouchFilter.IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera) => TakesTouches;
}
