using Quarrowfall.Town.Land.Colours;

namespace Quarrowfall.Town.Land.Ground;

/// <summary>The meadow on which the town stands, with its ponds and whatever grows there. It reaches as far as the camera sees.</summary>
public sealed class TownGround : Drawable
{
    private const string WaterPictures = "town/water_";

    /// <summary>From one soft patch to the next, in the town's units, and how far one reaches from its middle.</summary>
    private static readonly Vector2 PatchStep = new(2.6f, 1.5f), PatchReach = new(1.5f, 0.8f);

    /// <summary>From one small thing in the grass to the next, in the town's units, and how far one reaches from its middle.</summary>
    private static readonly Vector2 ThingStep = new(0.95f, 0.6f), ThingReach = new(0.2f, 0.16f);

    /// <summary>On every so many cells of water something floats.</summary>
    private const int FreeWater = 7;

    /// <summary>What makes a district's meadow its own. A picture that is named twice is seen twice as often.</summary>
    public sealed class Meadow
    {
        public int District { get; set; }

        /// <summary>Where they aren't those of the whole town.</summary>
        public Sprite[] Patches { get; set; } = [];

        /// <summary>What grows and lies in its grass, and floats on its water.</summary>
        public Sprite[] Things { get; set; } = [];
        public Sprite[] Afloat { get; set; } = [];
    }

    /// <summary>The meadow's tiles; one that stands here twice is seen twice as often.</summary>
    [Setting] private Sprite[] tiles = [];
    [Setting] private Sprite[] patches = [];
    [Setting] private List<Meadow> meadows = [];
    [Setting] private Rect area;

    private readonly Dictionary<Cell, Sprite> water = [], afloat = [];

    private TownColours colours = null!;
    private MapCellsController cells = null!;
    private Strewn softPatches = null!, things = null!;

    /// <summary>The list of the frame that is being drawn.</summary>
    private DrawList list = null!;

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
                int chance = Strewn.Hash(info.Cell.X, info.Cell.Y);
                if (chance % FreeWater == 0 && Choose(MeadowAt(info.Cell)?.Afloat ?? [], chance) is { } picture)
                    afloat[info.Cell] = picture;
            }
        softPatches = new(area, PatchStep, 3, (place, chance) => Choose(MeadowAt(Cell.At(place)) is { Patches: { Length: > 0 } own } ? own : patches, chance));
        things = new(area, ThingStep, 2, (place, chance) => ReachesWater(place) ? null : Choose(MeadowAt(Cell.At(place))?.Things ?? [], chance));
    }

    protected override void Draw(DrawList list)
    {
        this.list = list;
        DrawTiles(static (ground, cell) => ground.tiles[Strewn.Hash(cell.X, cell.Y) % ground.tiles.Length]);
        softPatches.Draw(list.View, PatchReach, Draw);
        // Snow and ice lie on the small things.
        if (!colours.IsWinter)
            things.Draw(list.View, ThingReach, Draw);
        DrawTiles(static (ground, cell) => ground.water.GetValueOrDefault(cell));
        if (!colours.IsWinter)
            foreach ((Cell cell, Sprite picture) in afloat)
                if (list.View.Contains(cell.Position))
                    Draw(picture, cell.Position);
    }

    private void DrawTiles(Func<TownGround, Cell, Sprite?> choose)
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
                    Draw(tile, place);
            }
    }

    private void Draw(Sprite sprite, Vector2 place) => colours.DrawGround(list, Cell.At(place), sprite, sprite.Bounds, place, Color.White);

    private static Sprite? Choose(Sprite[] pictures, int chance) => pictures.Length == 0 ? null : pictures[chance / 7 % pictures.Length];

    /// <summary>The water is drawn later, and would cut off a small thing that stands there.</summary>
    private bool ReachesWater(Vector2 place)
    {
        Cell middle = Cell.At(place);
        return middle.Plus(-1, -1).To(middle.Plus(1, 1)).Any(cell =>
        {
            Vector2 gap = Vector2.Max(Vector2.Abs(cell.Position - place) - ThingReach, Vector2.Zero);
            return water.ContainsKey(cell) && gap.X / Cell.HalfWidth + gap.Y / Cell.HalfHeight < 1;
        });
    }

    private Meadow? MeadowAt(Cell cell) => cells.GetCell(cell) is { } info ? meadows.Find(meadow => meadow.District == info.LocationId) : null;
}
