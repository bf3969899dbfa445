namespace MatchGame;

/// <summary>The boosters chosen before the level: two big lightnings, a bonus star, or a spark and a star.</summary>
public sealed class ActivateStartBonusLogic(bool firstBonusActive, bool secondBonusActive, bool thirdBonusActive) : BoosterPlacing
{
    protected override void ChoosePlaces()
    {
        if (firstBonusActive)
        {
            PlaceSuper(SuperElementType.BigLightning_h);
            PlaceSuper(SuperElementType.BigLightning_v);
        }
        if (secondBonusActive)
            PlaceStar(FindStarPlaces());
        if (thirdBonusActive)
        {
            PlaceSuper(SuperElementType.FireSpark);
            PlaceStar(FindStarPlaces());
        }
    }

    /// <summary>Where the star finds chips beside it, best of a colour that the level asks for.</summary>
    private List<CellView>? FindStarPlaces()
    {
        List<CellView> places = GameControllerBase.StarBonusController.IsPlaceStarNearTarget
            ? StarBonusFindCandidateController.FindVictimWithColorNear(true, UsedCells)
            : [];
        if (places.Count == 0)
            places = StarBonusFindCandidateController.FindVictimWithColorNear(false, UsedCells);
        return places.Count > 0 ? places : StarBonusFindCandidateController.FindVictim(UsedCells);
    }
}
