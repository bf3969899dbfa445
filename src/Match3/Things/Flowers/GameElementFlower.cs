/*
 * Holds a flower's colour and grade. The view's TryKill raises the grade hit by hit and lets the
 * flower die only at ThirdGrade.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Opens petal by petal; a full blossom passes its colour on to its neighbours.</summary>
public sealed class GameElementFlower(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Flower, static element => new GameElementFlower(element),
        Dies | Falls | Movable | EntersFreeCells | ExchangedSecond | AvoidsFoxes | EntersPortals | LeavesPortals | LetsHitsThrough | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsBoth,
        FindProblem = ElementCheck.NeedsColor,
    };

    /// <summary>
    /// The number is the count of open petals: the view shows those whose index is below it.
    /// </summary>
    public enum FLowerGrade
    {
        StartGrade,
        FirstGrade,
        SecondGrade,
        ThirdGrade,
    }

    public FLowerGrade CurrentGrade { get; private set; } = description.m_flowerLevel;
    public GameElementColor.Color FlowerColor => description.m_colour;

    /// <summary>
    /// Sets no upper limit; the view stops calling at ThirdGrade. From FirstGrade two hits raise it
    /// to 3, and the third kills.
    /// </summary>
    public void UpgradeFlowerPetals() => CurrentGrade++;

    /// <summary>
    /// Depends on state, so Kind leaves TouchesOthers out.
    /// </summary>
    public override bool CanTouchOthers() => CurrentGrade == FLowerGrade.ThirdGrade;

    public override GameElementColor.Color GetColorForMatch() => FlowerColor;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(ElementType.Flower, FlowerColor);

    /// <summary>
    /// Carries the current grade, so a flower made from it keeps its open petals.
    /// </summary>
    public override ElementDescription GetDescription() => new() { m_type = ElementType.Flower, m_colour = FlowerColor, m_flowerLevel = CurrentGrade };
}
