namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Little ships that have found the way to their harbour: they sail rounds on the water nearest to it.</summary>
public sealed class Ships : Component
{
    /// <summary>Seconds for a round, until the first ship comes into sight in a town that the player looks at, and until all of it is seen.</summary>
    private const float RoundTime = 80, ArrivalTime = 4, AppearTime = 3;

    /// <summary>How quickly they turn about at both ends of the round, and by how many degrees the waves rock them.</summary>
    private const float Agility = 5, Rocking = 3;

    /// <summary>So much of the way to the banks is theirs: ponds have corners.</summary>
    private const float ShareOfWater = 0.6f;

    [Setting] private SpriteRenderer[] ships = [];

    private MapObject harbour = null!;
    private Cell? cell;
    private Vector2 middle, reach;
    private float seen;

    protected override void OnCreated()
    {
        harbour = Object.GetInParents<MapObject>()!;
        seen = harbour.Map.Loaded ? -ArrivalTime : AppearTime;
    }

    protected override void OnUpdate()
    {
        if (harbour.Cell != cell)
            FindRoute();
        seen += Time.Delta;
        for (int i = 0; i < ships.Length; i++)
            Sail(ships[i], (float)i / ships.Length);
    }

    private void FindRoute()
    {
        cell = harbour.Cell;
        IReadOnlyList<Cell> water = harbour.Map.MapCellsController.FindDeepWater(harbour.Cell.Position);
        foreach (SpriteRenderer ship in ships)
            ship.Enabled = water.Count > 0;
        if (water.Count == 0)
            return;
        Vector2 from = water.Select(static deep => deep.Position).Aggregate(Vector2.Min), to = water.Select(static deep => deep.Position).Aggregate(Vector2.Max);
        (middle, reach) = ((from + to) / 2, (to - from) / 2 * ShareOfWater);
    }

    private void Sail(SpriteRenderer ship, float lead)
    {
        (float sin, float cos) = MathF.SinCos(Time.Endless(MathF.Tau / RoundTime) + lead * MathF.Tau);
        Vector2 place = middle + reach * new Vector2(cos, sin);
        ship.Node.WorldPosition = new(place, Cell.LayerAt(place));

        // Where the round turns they show their bow, and then the other side.
        float side = Math.Clamp(-sin * Agility, -1, 1);
        ship.Node.LocalScale = new(MathF.CopySign(Math.Max(MathF.Abs(side), 0.25f), side), 1, 1);
        ship.Node.LocalRotation = new(0, 0, Rocking * MathF.Sin(Time.Endless(1) + lead * MathF.Tau));
        ship.Alpha = Math.Clamp(seen / AppearTime, 0, 1);
    }
}
