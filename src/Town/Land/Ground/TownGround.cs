using Quarrowfall.Town.Land.Colours;
using Quarrowfall.Town.Land.Grid;

namespace Quarrowfall.Town.Land.Ground;

/// <summary>The meadow on which the town stands, with its ponds. It reaches as far as the camera sees.</summary>
public sealed class TownGround : Drawable
{
    private const string WaterPictures = "town/water_";

    /// <summary>Soft patches lie about in this distance, in the town's units, and are moved by as much as that from their row.</summary>
    private static readonly Vector2 PatchStep = new(2.6f, 1.5f);

    /// <summary>The same for the small things in the grass, which are close together.</summary>
    private static readonly Vector2 ThingStep = new(0.95f, 0.6f);

    /// <summary>On so many cells of water there is one thing afloat.</summary>
    private const int FreeWater = 7;

    /// <summary>What makes a district's meadow its own.</summary>
    public sealed class Meadow
    {
        public int District { get; set; }

        /// <summary>Where they aren't those of the whole town.</summary>
        public Sprite[] Patches { get; set; } = [];

        /// <summary>What grows and lies in its grass; what stands here twice is seen twice as often.</summary>
        public Sprite[] Things { get; set; } = [];

        /// <summary>What floats on its water.</summary>
        public Sprite[] Afloat { get; set; } = [];
    }

    /// <summary>The meadow's tiles; one that stands here twice is seen twice as often.</summary>
    [Setting] private Sprite[] tiles = [];
    [Setting] private Sprite[] patches = [];

    private readonly Dictionary<Cell, Sprite> water = [], afloat = [];

    [Setting] private List<Meadow> meadows = [];
    [Setting] private Rect area;

    private TownColours colours = null!;
    private MapCellsController cells = null!;

    public override Rect LocalBounds => area;

    protected override void OnStarted()
    {
        Map map = Object.GetInParents<Map>()!;
        colours = map.Colours;
        cells = map.MapCellsController;
        foreach (MapCellInfo info in cells.Cells)
            if (info.IsUnavailable)
            {
                water[info.Cell] = Resources.Load<Sprite>(TileJoins.NameOf(WaterPictures, info.Cell, cell => cells.GetCell(cell) is { IsUnavailable: true }))!;
                int chance = Hash(info.Cell.X, info.Cell.Y);
                if (chance % FreeWater == 0 && Choose(MeadowAt(info.Cell)?.Afloat ?? [], chance) is { } picture)
                    afloat[info.Cell] = picture;
            }
    }

    protected override void Draw(DrawList list)
    {
        DrawTiles(list, static (ground, cell) => ground.tiles[Hash(cell.X, cell.Y) % ground.tiles.Length]);
        Scatter(list, PatchStep, 3, (meadow, chance) => Choose(meadow is { Patches.Length: > 0 } ? meadow.Patches : patches, chance));
        if (!colours.IsWinter)
            Scatter(list, ThingStep, 2, static (meadow, chance) => Choose(meadow?.Things ?? [], chance));
        DrawTiles(list, static (ground, cell) => ground.water.GetValueOrDefault(cell));
        if (!colours.IsWinter)
            DrawTiles(list, static (ground, cell) => ground.afloat.GetValueOrDefault(cell));
    }

    private void DrawTiles(DrawList list, Func<TownGround, Cell, Sprite?> choose)
    {
        // One more in each direction, as tiles reach out of their cells' middles.
        Rect view = list.View;
        int top = (int)MathF.Ceiling(view.Top / Cell.HalfHeight) + 1, bottom = (int)MathF.Floor(view.Y / Cell.HalfHeight) - 1;
        int left = (int)MathF.Floor(view.X / Cell.HalfWidth) - 1, right = (int)MathF.Ceiling(view.Right / Cell.HalfWidth) + 1;
        for (int row = top; row >= bottom; row--)
            for (int column = left; column <= right; column++)
            {
                Vector2 place = new(column * Cell.HalfWidth, row * Cell.HalfHeight);
                if (((column + row) & 1) == 1 && choose(this, Cell.At(place)) is { } tile)
                    Draw(list, tile, place);
            }
    }

    /// <summary>Strews pictures over the ground, on all but every so many places. What is chosen depends on the meadow and on a number that looks like chance.</summary>
    private void Scatter(DrawList list, Vector2 step, int gaps, Func<Meadow?, int, Sprite?> choose)
    {
        Rect seen = list.View;
        for (int row = (int)MathF.Ceiling(seen.Top / step.Y) + 1; row >= (int)MathF.Floor(seen.Y / step.Y) - 2; row--)
            for (int column = (int)MathF.Floor(seen.X / step.X) - 2; column * step.X < seen.Right + 2; column++)
            {
                int chance = Hash(column, row);
                if (chance % gaps == 0)
                    continue;
                Vector2 place = (new Vector2(column, row) + new Vector2(chance % 97 / 97f, chance % 89 / 89f)) * step;
                if (choose(MeadowAt(Cell.At(place)), chance) is { } picture)
                    Draw(list, picture, place);
            }
    }

    private static Sprite? Choose(Sprite[] pictures, int chance) => pictures.Length == 0 ? null : pictures[chance / 7 % pictures.Length];

    private Meadow? MeadowAt(Cell cell)
    {
        if (cells.GetCell(cell) is { } info)
            foreach (Meadow meadow in meadows)
                if (meadow.District == info.LocationId)
                    return meadow;
        return null;
    }

    private void Draw(DrawList list, Sprite sprite, Vector2 place)
    {
        Vector2 size = sprite.Size * SpriteRenderer.UnitScale;
        colours.DrawGround(list, Cell.At(place), sprite, new(-sprite.Pivot.X * size.X, -sprite.Pivot.Y * size.Y, size.X, size.Y), place, Color.White);
    }

    /// <summary>A number that looks like chance but is the same for a cell each time.</summary>
    private static int Hash(int x, int y)
    {
        uint mixed = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77;
        mixed = (mixed ^ mixed >> 15) * 0xC2B2AE3D;
        return (int)((mixed ^ mixed >> 13) & 0x7FFFFFFF);
    }
}
