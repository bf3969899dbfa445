namespace MatchGame;

/// <summary>Puts bonus stars on the board as long as the super elements of the turn have charged one.</summary>
public sealed class PlaceStarBonusCommand : BaseCommand
{
    protected override void OnPlay()
    {
        StarBonusController stars = GameControllerBase.StarBonusController;
        if (!stars.IsLogicStateFull)
        {
            FinishCommand();
            return;
        }
        List<CellView>? places = StarBonusFindCandidateController.FindVictimWithColorNear(stars.IsPlaceStarNearTarget, null);
        if (places.Count == 0)
            places = StarBonusFindCandidateController.FindVictim(null);
        if (places is { Count: > 0 })
            stars.PlaceStars(places, () => Try(OnPlay));
        else
            FinishCommand();
    }
}
