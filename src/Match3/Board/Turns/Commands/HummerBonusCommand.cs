namespace MatchGame;

/// <summary>The hammer booster strikes one cell.</summary>
public sealed class HummerBonusCommand(CellView cell) : BaseCommand
{
    protected override void OnPlay()
    {
        BlockerController blockers = GameControllerBase.BlockerController;
        bool isSuper = cell.Holds(ElementType.Super), firesSuper = isSuper && !blockers.IsCellUnderBlocker(cell);
        if (!cell.IsCellEmpty && cell.ElementView.ElementModel.Hammer is HammerBlow.Breaks or HammerBlow.HitsBoth)
            TouchNeighbours();
        blockers.ChangeBlockersLevelsByBomb(cell, isSaveVisualStates: isSuper);
        if (firesSuper)
            GameControllerBase.StarBonusController.CalculateReward(cell, null);
        GameControllerBase.FenceController.TryKillFence(cell);
        ShowChanges(() =>
        {
            GameControllerBase.GameFieldController.DeleteAllVisualStates();
            Complete();
        });
    }

    /// <summary>What stands beside the cell feels the blow as it feels a match, if the struck element has a colour.</summary>
    private void TouchNeighbours()
    {
        TouchController touches = GameControllerBase.TouchController;
        touches.CreateWaitTouchesAroundCells(cell, TouchController.TouchType.TouchByBombBonus, []);
        touches.StartWaitTouches();
    }
}
