using System.Text.Json.Serialization;

namespace MatchGame;

/// <summary>
/// Everything from which an element can be made again: a level's starting element, what a generator drops or what a box holds.
/// Each kind reads only its own members.
/// </summary>
public sealed record ElementDescription
{
    /// <summary>Where the element appears, in the board's own units. Levels don't set it: it follows from the cell.</summary>
    [JsonIgnore]
    public Vector2 m_pos { get; init; }

    public int m_Column { get; init; }
    public int m_Row { get; init; }
    public BoxModel.BoxLevels m_BoxLevel { get; init; }
    public ElementType m_type { get; init; }

    /// <summary>What a container (box, secrets box, sand) holds; its colour, levels and kind stand in the members below.</summary>
    public ElementType m_storedType { get; init; }

    public GameElementColor.Color m_colour { get; init; }
    public SuperElementType m_SuperType { get; init; }
    public GameElementSand.SandType m_sandType { get; init; }
    public GunDescription? m_gunDescription { get; init; }
    public int m_pearlCount { get; init; }
    public GameElementChipMoves.ChipMovesLevels m_levelChipMoves { get; init; }
    public GameElementMultilevelStone.StoneLevels m_stoneLevel { get; init; }
    public GameElementFlower.FLowerGrade m_flowerLevel { get; init; }
    public GiftDescription? m_giftDescription { get; init; }

    /// <summary>The container's own colour, while <see cref="m_colour"/> is its content's.</summary>
    public GameElementColor.Color m_containerColour { get; init; }

    public GameElementCrowd.CrowdLevels m_CrowdLevels { get; init; }
    public GameElementDiamond.DiamondLevels m_diamondLevel { get; init; }
    public ClockSetting? m_clockSetting { get; init; }

    /// <summary>This container with an element in it.</summary>
    public ElementDescription SetElementToContainer(ElementDescription element) => this with
    {
        m_storedType = element.m_type,
        m_SuperType = element.m_SuperType,
        m_colour = element.m_colour,
        m_gunDescription = element.m_gunDescription,
        m_stoneLevel = element.m_stoneLevel,
        m_levelChipMoves = element.m_levelChipMoves,
        m_pearlCount = element.m_pearlCount,
        m_flowerLevel = element.m_flowerLevel,
    };

    /// <summary>What this container holds, still without a place.</summary>
    public ElementDescription GetStoredElement() => new ElementDescription().SetElementToContainer(this) with { m_type = m_storedType, m_storedType = ElementType.Empty };
}

public sealed record GunDescription
{
    public GameElementGun.GunType Type { get; init; }
    public GameElementGun.GunRotate Rotate { get; init; }

    /// <summary>A match of this colour beside the gun charges it.</summary>
    public GameElementColor.Color TouchColor { get; init; }

    public int ChargeCount { get; init; }
}

/// <summary>A gift covers four cells and opens when each of its colours was matched beside it.</summary>
public sealed record GiftDescription
{
    public IReadOnlyList<GameElementColor.Color> Colors { get; init; } = [];
    public GiftCellDescription TopLeftCell { get; init; } = new();
    public GiftCellDescription TopRightCell { get; init; } = new();
    public GiftCellDescription BottomRightCell { get; init; } = new();
    public GiftCellDescription BottomLeftCell { get; init; } = new();

    [JsonIgnore]
    public IEnumerable<GiftCellDescription> Cells => [TopLeftCell, TopRightCell, BottomLeftCell, BottomRightCell];
}

public sealed record GiftCellDescription
{
    public int Row { get; init; }
    public int Column { get; init; }
}

public sealed record ClockSetting
{
    public GameElementClock.ClockType Type { get; init; }
    public GameElementClock.ClockLevel Level { get; init; }
    public GameElementClock.ClockState State { get; init; }
}
