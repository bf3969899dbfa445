namespace Quarrowfall.Game.Effects;

/// <summary>Something that may fly gives its trail its own look.</summary>
public interface IHasTrailForFlyEffect
{
    Sprite? TrailSprite { get; }
}
