/*
 * Both boosters together ask for two fire rings and one star; the second alone asks for one ring
 * and the star.
 */
namespace MatchGame;

/// <summary>The boosters that come with bought turns.</summary>
public sealed class ActivateAdditionalStepsBonusLogic(bool firstBonusActive, bool secondBonusActive) : BoosterPlacing
{
    protected override void ChoosePlaces()
    {
        if (firstBonusActive)
            PlaceSuper(SuperElementType.FireRing);
        if (!secondBonusActive)
            return;
        PlaceSuper(SuperElementType.FireRing);
        // UsedCells already holds the cells taken for rings.
        PlaceStar(StarBonusFindCandidateController.FindVictim(UsedCells));
    }
}
