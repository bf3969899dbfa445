namespace Quarrowfall.Town.Land.Colours;

/// <summary>Shows a thing of the town with as much colour as the curse leaves it. While the colour comes back both of its pictures are drawn.</summary>
public sealed class TownPicture : SpriteRenderer
{
    /// <summary>A part of the thing that is ground: a path to its door.</summary>
    public bool LiesOnGround { get; set; }

    private MapObject? thing;
    private int version = -1;
    private float colour = 1;

    protected override void Draw(DrawList list)
    {
        if (thing == null)
            thing = Object.GetInParents<MapObject>();
        if (thing == null || Sprite is not { } picture)
            return;
        TownColours colours = thing.Map.Colours;
        if (thing.IsFlat || LiesOnGround)
        {
            Vector2 place = Node.WorldPosition.AsVector2();
            colours.DrawGround(list, LiesOnGround ? Cell.At(place) : thing.Cell, picture, LocalBounds, place, Color);
            return;
        }

        // What is carried changes its place all the time.
        if (version != colours.Version || thing == thing.Map.MapObjectsController.MovingObject)
            (version, colour) = (colours.Version, colours.ColourOf(thing));
        if (colours.SnowOn(picture) is { } snowy)
        {
            Draw(list, snowy, Color * TownColours.OfSnow(colour));
            return;
        }
        Sprite? grey = colour < 1 ? OtherPictures.UnderTheCurse.Of(picture) : null;
        Draw(list, grey ?? picture, Color);
        if (grey is not null && colour > 0)
            Draw(list, picture, Color.WithAlpha(Color.A * colour));
    }

    private void Draw(DrawList list, Sprite picture, Color color)
    {
        if (Mesh is { } mesh)
            DrawMesh(list, picture, mesh, color);
        else
            list.AddSprite(picture, LocalBounds, Node.WorldMatrix, color);
    }
}
