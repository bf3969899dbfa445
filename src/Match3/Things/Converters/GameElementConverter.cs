/*
 * Holds a converter's charge, which GameElementConverterView raises with each hit and clears when
 * ConverterController uses it up.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Charged by three hits, it turns chips into paws.</summary>
public sealed class GameElementConverter(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Converter, static element => new GameElementConverter(element), Touchable | Hammered)
    {
        Hammer = HammerBlow.HitsBoth,
    };

    public const int FullLevel = 3;

    public int CurrentLevel { get; private set; }

    /// <summary>
    /// A hit at full charge is lost: 2 becomes 3, and 3 stays 3.
    /// </summary>
    public void UpgradeLevel() => CurrentLevel = Math.Min(CurrentLevel + 1, FullLevel);

    public void ResetLevel() => CurrentLevel = 0;

    public override ElementDescription GetDescription() => description;
}
