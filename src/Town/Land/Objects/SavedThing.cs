using Quarrowfall.Town.Land.Objects.Behaviours;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>When a work began, and when it is done.</summary>
public readonly record struct WorkTime(double Start, double End);

/// <summary>A thing of the town as saves hold it, and the game's own plans of towns.</summary>
public sealed record SavedThing(string Identifier, Cell Cell, int Level = 1)
{
    /// <summary>Where a town has its things.</summary>
    public const string Key = "objects";

    /// <summary>Tells objects of one kind apart, counted from 0.</summary>
    public int Instance { get; init; }

    /// <summary>How the player has turned it.</summary>
    public int Variant { get; init; }

    /// <summary>Null for the look that belongs to its place.</summary>
    public int? Look { get; init; }

    /// <summary>The way to its next level, and off the map.</summary>
    public WorkTime? Upgrade { get; init; }
    public WorkTime? Clearing { get; init; }

    /// <summary>What was given for the next level; null in saves that don't tell.</summary>
    public Payback? Paid { get; init; }

    /// <summary>Leaves out what is no thing.</summary>
    public static IEnumerable<SavedThing> AllOf(Table town) => town.List(Key).Select(From).OfType<SavedThing>();

    /// <summary>Null for what is no thing.</summary>
    public static SavedThing? From(object? record) => record is not Table saved ? null : new(saved.Text("identifier"), new(saved.Int("x"), saved.Int("y")), saved.Int("level", 1))
    {
        Instance = Math.Max(saved.Int("instance"), 0),
        Variant = saved.Int("currentSprite"),
        Look = saved.ContainsKey("look") ? saved.Int("look") : null,
        Upgrade = saved.Bool("upgrading") ? new(saved.Double("upgradeStartTime"), saved.Double("upgradeEndTime")) : null,
        Clearing = saved.Bool("destroying") ? new(saved.Double("destroyStartTime"), saved.Double("destroyEndTime")) : null,
        Paid = Payback.Read(saved),
    };

    /// <summary>What has its usual value isn't written.</summary>
    public Table ToTable()
    {
        Table saved = new() { ["identifier"] = Identifier, ["x"] = Cell.X, ["y"] = Cell.Y };
        if (Instance != 0)
            saved["instance"] = Instance;
        if (Level != 1)
            saved["level"] = Level;
        if (Variant != 0)
            saved["currentSprite"] = Variant;
        if (Look is { } look)
            saved["look"] = look;
        if (Upgrade is { } upgrade)
            (saved["upgrading"], saved["upgradeStartTime"], saved["upgradeEndTime"]) = (true, upgrade.Start, upgrade.End);
        if (Clearing is { } clearing)
            (saved["destroying"], saved["destroyStartTime"], saved["destroyEndTime"]) = (true, clearing.Start, clearing.End);
        Paid?.Write(saved);
        return saved;
    }
}
