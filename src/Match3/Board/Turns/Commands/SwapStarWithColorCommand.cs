namespace MatchGame;

/// <summary>Fires a bonus star at all elements of the colour with which it was swapped.</summary>
public sealed class SwapStarWithColorCommand(CellView starCell, GameElementColor.Color color, bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    private const int Points = 6;

    protected override void OnPlay() => GameControllerBase.StarBonusController.ActivateBonusStar(starCell, color,
        static () => GameControllerBase.ScoreController.Add(Points), () => Try(FinishCommand));
}
