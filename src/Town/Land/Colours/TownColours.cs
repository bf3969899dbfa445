namespace Quarrowfall.Town.Land.Colours;

/// <summary>
/// The curse has taken the town's colours; every house that is restored gives them back to the ground around it. Nothing of this is saved:
/// it follows from what stands in the town, and from the levels that are won for what comes next.
/// </summary>
public sealed class TownColours(Map map)
{
    /// <summary>Seconds in which the colour runs over the ground, and before it sets out: meanwhile the coloured pictures get painted.</summary>
    private const float SpreadTime = 2.6f, PaintTime = 0.7f;

    /// <summary>Parts of a house's colour that come back with the first level that is won for it, and with all of them. The rest comes when it is restored.</summary>
    private const float FirstShare = 0.45f, LastShare = 0.8f;

    /// <summary>Cells over which the ground's colour fades out, and those over which a thing's does.</summary>
    private const float SoftEdge = 3, SharpEdge = 0.4f;

    /// <summary>Too little to be seen, but enough for a picture to be painted before it is needed.</summary>
    private const float Unseen = 0.004f;

    private const string SpreadTag = "colour";

    /// <summary>Under the curse even snow is dull.</summary>
    private static readonly Color DullSnow = new(0.7f, 0.7f, 0.8f);

    /// <summary>By their middles: colour also runs where a house is still to come.</summary>
    private readonly Dictionary<Vector2, Circle> circles = [];
    private readonly Dictionary<Cell, GroundShade> ground = [];
    private readonly HashSet<(string, Cell)> cursed = [];

    /// <summary>What won levels have brought back last, for a house that is still to come: whoever returns from the next one finds it there.</summary>
    private (GameState? Player, Vector2 Middle, float Goal) kindled;

    /// <param name="Goal">How far the colour is going to come; it has come as far as <paramref name="Reach"/>. In cells.</param>
    private readonly record struct Circle(float Reach, float Goal);

    /// <summary>Colour sets out from a house, whose middle is given.</summary>
    public event Action<Vector2>? Spreading;

    /// <summary>How far the colour has come that is spreading now, in cells, and which part of its way that is.</summary>
    internal (Vector2 Middle, float Reach, float Progress)? Front { get; private set; }

    /// <summary>Changes whenever the colours do, so that everybody can keep what he has worked out.</summary>
    public int Version { get; private set; }

    /// <summary>Snow lies on everything.</summary>
    public bool IsWinter
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    /// <summary>Takes the colours that the standing houses have earned, all at once.</summary>
    internal void Gather()
    {
        if (cursed.Count == 0)
            cursed.UnionWith(TownPlan.First.Things.Concat(TownPlan.First.Former).Select(static thing => (thing.Id, thing.At)));
        Tween.Stop(map, SpreadTag);
        circles.Clear();
        Front = null;
        foreach (MapObject house in map.MapObjectsController.Objects)
            if (house.CurrentLevel.colour > 0)
                circles[MiddleOf(house)] = new(house.CurrentLevel.colour, house.CurrentLevel.colour);
        if (kindled.Player == State.Current && kindled.Goal > circles.GetValueOrDefault(kindled.Middle).Goal)
            circles[kindled.Middle] = new(kindled.Goal, kindled.Goal);
        Change();
    }

    /// <summary>Lets the colour run from a house that has just been restored or raised.</summary>
    internal void Spread(MapObject house)
    {
        Vector2 middle = MiddleOf(house);

        // From now on the colour goes with the house, wherever that is carried.
        if (kindled.Middle == middle)
            kindled = default;
        Spread(middle, house.CurrentLevel.colour);
    }

    /// <summary>Somebody wins levels so that a house comes, is restored or rises: each lets some of its colour come back already.</summary>
    public void Kindle(BuildingDescription house, float won)
    {
        MapObject? standing = map.FindStanding(house), thing = standing != null ? standing : MapObjectsController.FindObject(house.Id);
        MapObjectLevel? wanted = thing == null ? null : thing.GetLevel(house.Level);
        if (won <= 0 || wanted == null || standing == null && !house.HasPlace)
            return;
        float before = standing == null ? 0 : standing.CurrentLevel.colour;
        Vector2 middle = standing == null ? house.Position.Position + thing!.Middle : MiddleOf(standing);
        float goal = float.Lerp(before, wanted.colour, float.Lerp(FirstShare, LastShare, won));
        if (IsColoured(middle, goal))
            return;
        kindled = (State.Current, middle, goal);
        Spread(middle, goal);
    }

    /// <summary>Other houses bring all the colour to a place that would come there, or are bringing it: nobody would see more.</summary>
    private bool IsColoured(Vector2 middle, float reach) => circles.Any(other => other.Value.Goal - DistanceBetween(other.Key, middle) >= reach);

    private void Spread(Vector2 middle, float goal)
    {
        circles.TryGetValue(middle, out Circle known);
        float before = known.Reach;
        if (goal <= known.Goal)
            return;
        Grow(0);
        Tween.Delay(PaintTime, () =>
        {
            Spreading?.Invoke(middle);
            Tween.Value(SpreadTime).Target(map).Tags(SpreadTag).Ease(Easing.EaseOutSine).OnUpdate(Grow).OnFinal(() => Front = null).Start();
        }).Target(map).Tags(SpreadTag).Start();

        void Grow(float progress)
        {
            float reach = float.Lerp(before, goal, progress);
            circles[middle] = new(reach, goal);
            Front = (middle, reach, progress);
            Change();
        }
    }

    /// <summary>How much colour a thing has, from 0 to 1. What the player has put somewhere himself never lost it.</summary>
    public float ColourOf(MapObject thing) => thing.newCreated || !cursed.Contains((thing.identifier, thing.Cell)) ? 1 : At(MiddleOf(thing), SharpEdge);

    /// <summary>Snow where there is so much colour, from 0 to 1.</summary>
    internal static Color OfSnow(float colour) => Color.Lerp(DullSnow, Color.White, colour);

    /// <summary>The snowy form of a picture; null in the rest of the year, and for what never has any.</summary>
    internal Sprite? SnowOn(Sprite picture) => IsWinter ? OtherPictures.InWinter.Of(picture) : null;

    /// <summary>Draws a piece of the ground as it looks now around a cell.</summary>
    internal void DrawGround(DrawList list, Cell cell, Sprite picture, Rect area, Vector2 place, Color tint)
    {
        if (SnowOn(picture) is { } snowy)
            ShadeOf(cell).DrawSnow(list, snowy, area, place, tint);
        else
            ShadeOf(cell).Draw(list, picture, area, place, tint);
    }

    /// <summary>How much colour the ground has around a cell.</summary>
    private GroundShade ShadeOf(Cell cell)
    {
        if (ground.TryGetValue(cell, out GroundShade known))
            return known;
        Vector2 middle = cell.Position;
        return ground[cell] = new(
            At(middle + new Vector2(-Cell.HalfWidth, -Cell.HalfHeight), SoftEdge), At(middle + new Vector2(Cell.HalfWidth, -Cell.HalfHeight), SoftEdge),
            At(middle + new Vector2(-Cell.HalfWidth, Cell.HalfHeight), SoftEdge), At(middle + new Vector2(Cell.HalfWidth, Cell.HalfHeight), SoftEdge));
    }

    private static Vector2 MiddleOf(MapObject thing) => thing.Cell.Position + thing.Middle;

    private void Change()
    {
        ground.Clear();
        Version++;
    }

    /// <summary>How much colour a place has; it fades out over an edge of so many cells.</summary>
    public float At(Vector2 place, float edge)
    {
        // The curse never came to this town, or is still to come.
        if (State.Current.IsBot || map.MapArrangementActionsController.IsFlashback)
            return 1;
        float most = 0;
        foreach ((Vector2 middle, Circle circle) in circles)
        {
            float distance = DistanceBetween(middle, place);
            most = Math.Max(most, Math.Clamp((circle.Reach - distance) / edge, circle.Reach < circle.Goal && distance < circle.Goal ? Unseen : 0, 1));
        }
        return most;
    }

    /// <summary>In cells, on the ground, which the screen shows flat.</summary>
    private static float DistanceBetween(Vector2 one, Vector2 other) => ((other - one) / new Vector2(Cell.HalfWidth, Cell.HalfHeight)).Length() / MathF.Sqrt(2);
}
