namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Stands on something whose pictures fade, and lets what else is drawn on it fade along: sprites, particles.</summary>
public sealed class AlphaChildEffect : Component
{
    /// <summary>All take the colour of the first.</summary>
    [Setting] public Drawable[] childs = [];

    /// <summary>Switched on at the end of a flight in which it all has faded.</summary>
    [Setting] public SceneObject? Target;

    protected override void OnEnabled()
    {
        if (Target != null)
            Target.SetActive(false);
    }

    public void SetAlpha(float t)
    {
        if (childs.Length == 0)
        {
            Log.Error($"childs.Length == 0: {Name}");
            return;
        }
        Color color = childs[0].Color.WithAlpha(t);
        foreach (Drawable child in childs)
            child.Color = color;
    }
}
