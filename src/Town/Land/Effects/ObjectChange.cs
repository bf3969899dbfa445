namespace Quarrowfall.Town.Land.Effects;

/// <summary>A thing of the town that has come in another's place, while the player still sees the old one.</summary>
public sealed class ObjectChange
{
    public const float FadeTime = 0.6f;

    private readonly bool wasSelectable;
    private bool hasCome;

    /// <param name="prestige">What the town has gained by it.</param>
    internal ObjectChange(MapObject made, Afterimage old, int prestige)
    {
        (Made, Old, Prestige, wasSelectable) = (made, old, prestige, made.selectable);
        made.selectable = false;
        made.CurrentLevel.Picture.Alpha = 0;
    }

    public MapObject Made { get; }

    /// <summary>What is left of the old one, as long as the player sees it.</summary>
    public Afterimage Old { get; }
    public int Prestige { get; }

    /// <summary>The old one goes.</summary>
    internal void FadeOut() => Old.FadeOut(FadeTime);

    /// <summary>The new one comes.</summary>
    internal void FadeIn()
    {
        if (Made != null && !hasCome)
            Made.Fade(0, 1, FadeTime);
        hasCome = true;
    }

    /// <summary>The town is as it will stay, also when the player has left it meanwhile.</summary>
    internal void End()
    {
        FadeIn();
        if (Old != null)
            Old.Object.Destroy();
        if (Made != null)
            Made.selectable = wasSelectable;
    }
}
