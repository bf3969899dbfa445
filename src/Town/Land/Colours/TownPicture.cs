namespace Quarrowfall.Town.Land.Colours;

/// <summary>Shows a thing of the town with as much colour as the curse leaves it. While the colour comes back both of its pictures are drawn.</summary>
public sealed class TownPicture : SpriteRenderer
{
    /// <summary>A part of the thing that is ground: a path to its door.</summary>
    public bool LiesOnGround { get; set; }

    private MapObject? thing;
    private TownColours? colours;

    /// <summary>The cell of what lies on the ground, which gives it its colour.</summary>
    private Cell? ground;
    private int version = -1;
    private float colour = 1;

    /// <summary>Without a thing of its own it keeps the snow and the colour that the other one has at this moment.</summary>
    public override void LookLike(SpriteRenderer other)
    {
        base.LookLike(other);
        if (other is not TownPicture picture)
            return;
        picture.FindColour();
        (colours, ground, colour) = (picture.colours, picture.ground, picture.colour);
    }

    protected override void Draw(DrawList list)
    {
        FindColour();
        if (colours is null || Sprite is not { } picture)
            return;
        if (ground is { } cell)
        {
            // Only what is left of a road can shrink: the road itself would part from the next one.
            Rect area = thing == null ? LocalBounds.Transform(Matrix3x2.CreateScale(Node.WorldScale)) : LocalBounds;
            colours.DrawGround(list, cell, picture, area, Node.WorldPosition.AsVector2(), Color);
            return;
        }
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

    private void FindColour()
    {
        if (thing == null)
            thing = Object.GetInParents<MapObject>();
        if (thing == null)
            return;
        colours = thing.Map.Colours;
        if (thing.IsFlat || LiesOnGround)
            ground = LiesOnGround ? Cell.At(Node.WorldPosition.AsVector2()) : thing.Cell;

        // What is carried changes its place all the time.
        else if (version != colours.Version || thing == thing.Map.MapObjectsController.MovingObject)
            (version, colour) = (colours.Version, colours.ColourOf(thing));
    }

    private void Draw(DrawList list, Sprite picture, Color color)
    {
        if (Mesh is { } mesh)
            DrawMesh(list, picture, mesh, color);
        else
            list.AddSprite(picture, LocalBounds, Node.WorldMatrix, color);
    }
}
