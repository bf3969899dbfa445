namespace Quarrowfall.Town.Land.Buildings;

/// <summary>A clock as large as a house. When it has just been built it rings so loudly that the houses around it jump, the nearest first.</summary>
public sealed class AlarmClock : Component
{
    /// <summary>Seconds until it rings, for one ring, and from one to the next.</summary>
    private const float FirstRing = 1.2f, RingTime = 0.6f, Gap = 0.8f;
    private const int Rings = 3;

    /// <summary>How far it leans while it rings, in degrees, and how often.</summary>
    private const float Lean = 2.2f, Swings = 6;

    /// <summary>How far it is heard, in the town's units, how far that gets in a second, and how high a house jumps beside it.</summary>
    private const float Reach = 5, Speed = 9, Jump = 0.32f;

    private MapObject house = null!;

    protected override void OnCreated()
    {
        house = Object.Get<MapObject>()!;

        // In a town that the player comes back to it has rung long ago.
        if (Map.Instance!.Loaded)
            for (int i = 0; i < Rings; i++)
                Tween.Delay(FirstRing + i * Gap, Ring).Target(this).Start();
    }

    protected override void OnDisabled() => Tween.Stop(this);

    private void Ring()
    {
        Sound.Play(house.SelectSound);
        Node clock = house.CurrentLevel.Node;
        Tween.Value(RingTime).Target(this).OnUpdate(progress => clock.LocalRotation = new(0, 0, Lean * MathF.Sin(progress * Swings * MathF.Tau) * (1 - progress))).Start();
        foreach (MapObject thing in house.Map.MapObjectsController.Objects)
            if (thing != house && !thing.IsFlat && Vector2.Distance(thing.Cell.Position, house.Cell.Position) is var distance && distance < Reach)
                LetJump(thing.CurrentLevel.Node, Jump * (1 - distance / Reach), distance / Speed);
    }

    private void LetJump(Node picture, float height, float delay) => Tween.Value(RingTime / 2, delay).Target(this).OnUpdate(progress =>
    {
        if (picture != null)
            picture.LocalPosition = picture.LocalPosition with { Y = height * MathF.Sin(progress * MathF.PI) };
    }).Start();
}
