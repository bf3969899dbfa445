/*
 * Covers the current view with staggered grass tiles: Draw turns the view into ranges of half
 * cells, with a margin around them, and Mix picks a sprite from column and row alone, so a place
 * keeps its tile while the view moves.
 */
namespace Quarrowfall.Game.Town;

/// <summary>The grass below everything: quiet tiles, mixed by chance but the same every time. Only those in view are drawn.</summary>
public sealed class TownGround : Drawable
{
    /// <summary>Tiles by how often they come.</summary>
    [Setting] private Sprite[] tiles = [];
    [Setting] private Rect area;

    public override Rect LocalBounds => area;

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        int top = (int)MathF.Ceiling(view.Top / Cell.HalfHeight) + 1, bottom = (int)MathF.Floor(view.Y / Cell.HalfHeight) - 1;
        int left = (int)MathF.Floor(view.X / Cell.HalfWidth) - 1, right = (int)MathF.Ceiling(view.Right / Cell.HalfWidth) + 1;
        // Only places where column + row is even hold a tile. With left -3 and row 4 the sum is
        // odd, so that row starts at column -2.
        for (int row = top; row >= bottom; row--)
            for (int column = left + (left + row & 1); column <= right; column += 2)
            {
                Sprite tile = tiles[Mix(column, row) % tiles.Length];
                Vector2 place = new(column * Cell.HalfWidth, row * Cell.HalfHeight), size = tile.Size * SpriteRenderer.UnitScale;
                list.AddSprite(tile, new(place.X - size.X * tile.Pivot.X, place.Y - size.Y * tile.Pivot.Y, size.X, size.Y), Matrix3x2.Identity, Color.White);
            }
    }

    private static int Mix(int column, int row)
    {
        uint mixed = (uint)(column * 73856093 ^ row * 19349663);
        mixed ^= mixed >> 13;
        mixed *= 0x5bd1e995;
        // Clears the sign bit, as a negative remainder would be no index into tiles.
        return (int)((mixed ^ mixed >> 15) & int.MaxValue);
    }
}
