namespace Quarrowfall.Town.Land.Ambience;

/// <summary>A pane of small things that fall. It is laid over the town again and again, so that they are wherever the camera looks.</summary>
/// <param name="Size">In the town's units.</param>
internal readonly record struct EndlessPane(Vector2 Size)
{
    /// <summary>Draws a picture at its place in every pane that is seen.</summary>
    /// <param name="shape">How the picture is scaled and turned.</param>
    public void Draw(DrawList list, Sprite picture, Vector2 place, in Matrix3x2 shape, Color color)
    {
        Rect view = list.View;
        Vector2 first = place + new Vector2(MathF.Floor((view.X - place.X) / Size.X), MathF.Floor((view.Y - place.Y) / Size.Y)) * Size;
        for (float x = first.X; x < view.Right + 1; x += Size.X)
            for (float y = first.Y; y < view.Top + 1; y += Size.Y)
                list.AddSprite(picture, picture.Bounds, shape * Matrix3x2.CreateTranslation(x, y), color);
    }
}
