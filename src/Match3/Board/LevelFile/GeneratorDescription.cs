using System.Text.Json.Serialization;

namespace MatchGame;

/// <summary>A cell that drops new elements, with one table of drops for each phase of the level.</summary>
public sealed record GeneratorDescription
{
    public int m_Column { get; init; }
    public int m_Row { get; init; }
    public IReadOnlyList<GeneratorStepElementDescription> m_StepElements { get; init; } = [];
}

public sealed record GeneratorStepElementDescription
{
    /// <summary>The table holds from this turn on.</summary>
    public int m_Turn { get; init; }

    public IReadOnlyList<GeneratorDropElementDescription> m_DropElements { get; init; } = [];
}

public sealed record GeneratorDropElementDescription
{
    public int m_Weight { get; init; }
    public ElementType m_ElementType { get; init; }
    public GameElementColor.Color m_ElementColor { get; init; }
    public SuperElementType m_ElementSuperType { get; init; }
    public BoxModel.BoxLevels m_ElementBoxLevel { get; init; }
    public GameElementChipMoves.ChipMovesLevels m_chipLevel { get; init; }
    public GameElementMultilevelStone.StoneLevels m_stoneLevel { get; init; }
    public GameElementFlower.FLowerGrade m_flowerLevel { get; init; }

    /// <summary>With <see cref="MaxDropSteps"/>: the element comes only at every n-th drop, n being drawn anew for each fall. Both 0: at any.</summary>
    public int MinDropSteps { get; init; }

    public int MaxDropSteps { get; init; }

    /// <summary>The drop of a fall that is this element whatever the weights say; 0: none.</summary>
    public int ForceOrderId { get; init; }

    public GeneratorContainerElementDescription? ContainerDescription { get; init; }

    /// <summary>The element itself, whatever it comes in.</summary>
    [JsonIgnore]
    public ElementDescription Unwrapped => new()
    {
        m_type = m_ElementType,
        m_colour = m_ElementColor,
        m_SuperType = m_ElementSuperType,
        m_BoxLevel = m_ElementBoxLevel,
        m_levelChipMoves = m_chipLevel,
        m_stoneLevel = m_stoneLevel,
        m_flowerLevel = m_flowerLevel,
    };

    /// <summary>What is dropped, still without a place. Of containers only secrets boxes come from generators.</summary>
    public ElementDescription ToElement() => ContainerDescription is { ContainerType: ElementType.SecretsBox } box
        ? Unwrapped with { m_type = ElementType.SecretsBox, m_storedType = m_ElementType, m_containerColour = box.ContainerColor }
        : Unwrapped;
}

/// <summary>What a dropped element comes wrapped in.</summary>
public sealed record GeneratorContainerElementDescription
{
    public ElementType ContainerType { get; init; }
    public GameElementColor.Color ContainerColor { get; init; }
}

public sealed record GlobalGeneratorSlotSettings
{
    /// <summary>The limits hold from this turn on.</summary>
    public int m_turnToApply { get; init; }

    public IReadOnlyList<GlobalGeneratorSlotSettingsElement> m_DropElements { get; init; } = [];
}

public sealed record GlobalGeneratorSlotSettingsElement
{
    public const int NoLimit = -1;

    /// <summary>While so many stand on the board, no more are dropped.</summary>
    public int m_Max { get; init; } = 1;

    /// <summary>So many are dropped in the whole level.</summary>
    public int m_GameMaxDrop { get; init; } = NoLimit;

    public ElementType m_type { get; init; }
    public GameElementColor.Color m_colour { get; init; }
    public SuperElementType m_SuperType { get; init; }
}
