namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Takes drags wherever a thing is painted, also where a house stands before it.</summary>
internal sealed class PictureGrip : Collider
{
    public MapObjectTouch Picture { get; set; } = null!;

    public override bool Contains(Vector2 point) => Picture.Contains(point);
}
