namespace MatchGame;

/// <summary>The boosters chosen before the level: two big lightnings, a bonus star, or a spark and a star.</summary>
public sealed class ActivateStartBonusLogic : BoosterPlacing
{
    /// <summary>They come with a certain turn, most often before the first.</summary>
    public static bool IsDue => GameControllerBase.Instance.StepsToCreateBonuses == GameControllerBase.Instance.CurrentTurn;

    public override IEnumerator<Wait> Play()
    {
        yield return Wait.For(base.Play());
        GameControllerBase.IntroductoryBonusesController.ClearingSelectedBonuses();
        GameControllerBase.TutorialController.EndImpossibleStep();
    }

    protected override void ChoosePlaces()
    {
        IntroductoryBonusesController boosters = GameControllerBase.IntroductoryBonusesController;
        bool[] chosen = [boosters.IsFirstBonusActive, boosters.IsSecondBonusActive, boosters.IsThirdBonusActive];
        if (chosen.Contains(true))
            TestAdapter.OnActivateStartBonusAction?.Invoke(chosen);
        if (chosen[0])
        {
            PlaceSuper(SuperElementType.BigLightning_h);
            PlaceSuper(SuperElementType.BigLightning_v);
        }
        if (chosen[1])
            PlaceStar(FindStarPlaces());
        if (chosen[2])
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
