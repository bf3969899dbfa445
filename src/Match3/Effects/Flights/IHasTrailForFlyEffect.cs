namespace Quarrowfall.Match3.Effects.Flights;

/// <summary>Something that may fly gives its trail its own look.</summary>
public interface IHasTrailForFlyEffect
{
    Sprite? TrailSprite { get; }
}
